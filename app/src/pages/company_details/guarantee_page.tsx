/*
 * Draws its page from the company record handed over as an argument and loads nothing itself. The
 * controller only passes that record on; the body turns two of its lists, the service process and
 * the payment stages, into pairs of name and description, which one shared component numbers and
 * draws.
 */
import { BaseController, BasePage, u } from '@atrio/toolkit';
import { WrapperAppBar, WrapperImage } from '@atrio/widgets';
import css from './guarantee_page.module.css';

class GuaranteeController extends BaseController<'GuaranteePage'> {
  /**
   * The body reads both lists straight from this record, so whoever opens the page has to pass the
   * record itself, not just an id.
   */
  readonly info = this.args.companyInfo;
}

/** How a company works, and that it is paid step by step, once each has been checked. */
export const GuaranteePage = BasePage({
  name: 'GuaranteePage',
  backgroundColor: '#ddc7b7',
  binding: () => new GuaranteeController(),
  appBar: () => <WrapperAppBar title="服務保障" />,
  body: ({ info: { name, newServiceProcessCn, stagePaymentCn } }) => (
    <div className={css.page}>
      <header className={css.head}>
        <WrapperImage name="company/company_service_bg" size="100%" className={css.picture} />
        <div className={css.panel}>
          <p className={css.company}>{name}為您提供</p>
          <h2>
            服務保障
            <br />
            分期監管更省心
          </h2>
          <p className={css.stages}>{stagePaymentCn.length}個階段分期檢驗，滿意才付階段款</p>
        </div>
        <WrapperImage name="company/company_service_layer" width="100%" className={css.layer} />
        <WrapperImage name="company/company_service_shield" width={u(300)} className={css.shield} />
      </header>
      <Steps
        title="服務流程"
        steps={newServiceProcessCn.map(({ title, shortTitle }) => [title, shortTitle])}
      />
      <Steps
        title="分階段付款"
        steps={stagePaymentCn.map(({ name, paymentRateCn }) => [name, paymentRateCn])}
      />
    </div>
  ),
});

/**
 * Pairs, because the two lists name their fields differently: shortTitle in one and paymentRateCn
 * in the other both end up as the description.
 */
type StepsProps = { title: string; steps: readonly [name: string, description: string][] };

/**
 * The position gives the number, so index 0 shows 1, and also the key, so two steps of the same
 * name don't clash. An empty description leaves out its paragraph.
 */
const Steps = ({ title, steps }: StepsProps) => (
  <section className={css.section}>
    <h2 className={css.title}>{title}</h2>
    <ol className={css.steps}>
      {steps.map(([name, description], index) => (
        <li key={index} data-has-description={description !== ''}>
          <span className={css.number}>{index + 1}</span>
          <div>
            <h3>{name}</h3>
            {description && <p>{description}</p>}
          </div>
        </li>
      ))}
    </ol>
  </section>
);
