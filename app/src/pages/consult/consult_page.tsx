/*
 * Puts together the page on which a consultation is asked for: the company's card, the form's rows
 * and the button that sends them. One ConsultController serves all of it. The clear button and the
 * rows work on the same `consult.form`, while sending goes through the controller itself.
 */
import { BasePage } from '@atrio/toolkit';
import { WrapperAppBar } from '@atrio/widgets';
import { CheckMark } from '../../widgets/cards/check_mark';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import type { CompanyCardBean } from './company_card_bean';
import { ConsultController } from './consult_controller';
import { ConsultFormList } from './consult_form_list';
import css from './consult_page.module.css';
import { FormFoot } from './form_foot';

/** A home owner asks one company for a consultation. */
export const ConsultPage = BasePage({
  name: 'ConsultPage',
  binding: () => new ConsultController(),
  backgroundColor: 'var(--ground)',
  // `clearFormData` is handed over detached from the form, so it has to work without being called
  // as a method.
  appBar: (consult) => (
    <WrapperAppBar
      title="設計諮詢"
      actions={
        <button type="button" className={css.clear} onClick={consult.form.clearFormData}>
          清除
        </button>
      }
    />
  ),
  // The `!` relies on the card being set before the body is drawn; CompanyCard reads its fields
  // without a check.
  body: (consult) => (
    <>
      <CompanyCard card={consult.card!} onTap={consult.onCompanyCardTap} />
      <p className={css.tips}>*Atrio將加密保護您的聯絡訊息，請放心填寫</p>
      <ConsultFormList form={consult.form} />
    </>
  ),
  // Until the status is 'content' this yields false, which React draws as nothing, so the form
  // can't be sent from here before then.
  bottomBar: ({ status, onSubmitBtnTap }) =>
    status === 'content' && <FormFoot text="諮詢" onSubmit={onSubmitBtnTap} />,
});

const CompanyCard = ({ card, onTap }: { card: CompanyCardBean; onTap: () => void }) => (
  <button type="button" className={css.company} onClick={onTap}>
    <span className={css.logo}>
      <CompanyLogo url={card.logo} size={96} hasRing />
      <CheckMark company={card} size={28} className={css.certificate} />
    </span>
    <span className={css.name}>
      <b className="line1">{card.name}</b>
      <small>{card.companyConsultNum}</small>
    </span>
    <span className="line1">{card.companyWorksRegion}</span>
    <span className="line1">{card.companyWorksCost}</span>
  </button>
);
