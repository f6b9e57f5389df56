/*
 * Draws the card with the company's basic facts, its labels and an advertisement below, and the
 * guarantee strip that lies over the header. Values come from the controller's info, partly
 * through the text helpers, and taps go back to the controller or its contacts. What is missing is
 * left out instead of shown empty: the helpers return an empty string and Fact then draws nothing.
 * The strip needs at least five service steps and four payment stages, so the number of stages in
 * its text is never below four.
 */
import { PageTitle, u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { IconChevronRight } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ItemAdBanner } from '../../widgets/cards/item_ad_banner';
import type { CompanyDetailsController } from './company_details_controller';
import { designCostText, hasServiceGuarantee, regionText } from './company_details_texts';
import css from './company_facts.module.css';
import { CompanyModule } from './company_module';

type Props = { company: CompanyDetailsController };

/** Lies over the lower edge of the header. */
export const ServiceGuarantee = observer(
  ({ company: { info, onServiceGuaranteeTap } }: Props) =>
    hasServiceGuarantee(info) && (
      <button type="button" className={css.guarantee} onClick={onServiceGuaranteeTap}>
        <WrapperImage name="company/service_guarantee" width="100%" className={css.guaranteeGround} />
        <WrapperImage name="company/company_service_shield" width={u(80)} />
        <strong>服務保障</strong>
        <span className="line1">{`全程監管 · ${info.stagePaymentCn.length}個分期檢測 · 滿意才付款→`}</span>
      </button>
    ),
);

/** Who the company is, what it costs, and where it works. */
export const CompanyFacts = observer(({ company }: Props) => {
  // Contacts are used for the address alone, whose tap opens the address sheet; the costs lead to
  // the information page.
  const { info, contacts } = company;
  // A distance of 0 means that it isn't known, so it is hidden. Otherwise one decimal is kept:
  // 11.12 reads as 11.1km.
  const { nearAddress } = info;
  // Empty for a fee that isn't told, which removes its line, while a fee of 0 still gives words
  // and keeps it.
  const designCost = designCostText(info);
  return (
    <>
      <CompanyModule section="基礎資訊" event="核心信息模塊" className={css.card}>
        <PageTitle className={css.name}>
          <span className="line1">{info.name}</span>
          {info.isAd && <WrapperImage name="icon/icon_vip" size={u(32)} alt="VIP" />}
        </PageTitle>
        <Labels company={company} />
        <div data-section="整屋費用">
          <Fact
            title="整屋費用"
            onTap={company.onIntroduceCheckMoreTap}
            right={<u className={css.more}>查看全部</u>}
          >
            {info.costCn}
          </Fact>
          <div className={css.pair}>
            <Fact title="局部預算">{info.partCostCn}</Fact>
            <Fact title="設計收費">{designCost}</Fact>
          </div>
          <Fact title="接案地區">{regionText(info)}</Fact>
          <Fact
            title="公司地址"
            onTap={contacts.onCompanyAddressTap}
            right={
              <>
                {nearAddress.distance > 0 && `${nearAddress.distance.toFixed(1)}km`}
                <IconChevronRight size={u(32)} color="var(--ink3)" />
              </>
            }
          >
            {nearAddress.fullAddress}
          </Fact>
        </div>
      </CompanyModule>
      <ItemAdBanner
        slot={company.banner}
        bannerImageType="horizontal"
        useSwiper={false}
        borderRadius={u(16)}
      />
    </>
  );
});

/**
 * Joins three independent kinds of label in a fixed order: awards, registration, then the service
 * points.
 */
const Labels = observer(({ company: { info } }: Props) => {
  const { honorsAmount, decorationRegisterStatus, servicePointsCn } = info;
  // Only the code 1 counts as registered.
  const isRegistered = decorationRegisterStatus === 1;
  // Without this check a company with no labels would get an empty list, with whatever space its
  // style takes. The conditions mirror those of the items below, so a new kind of label has to be
  // added here too.
  if (honorsAmount < 1 && !isRegistered && !servicePointsCn.length) return null;
  return (
    <ul className={css.labels}>
      {honorsAmount >= 1 && (
        <li className={css.honors}>
          <WrapperImage name="company/grand_prize" width={u(32)} height={u(24)} color="currentcolor" />
          {`${honorsAmount}項設計大獎`}
        </li>
      )}
      {isRegistered && <li className={css.registered}>裝修業登記</li>}
      {servicePointsCn.map((point) => (
        <li key={point}>{point}</li>
      ))}
    </ul>
  );
});

/**
 * The children are plain text, since an empty string is what tells Fact to leave the line out.
 */
type FactProps = { title: string; children: string; right?: ReactNode; onTap?: () => void };

/** A line of the card; none for what the company doesn't tell. */
function Fact({ title, children, right, onTap }: FactProps) {
  // Drops the whole line, with its title, its right side and its tap. Without an address, for
  // example, there is no way to the address sheet from this card.
  if (!children) return null;
  const content = (
    <>
      <span className={css.factTitle}>{title}</span>
      <span className={`${css.fact} line1`}>{children}</span>
      {right}
    </>
  );
  // A line without a tap is a plain paragraph, so keyboards and screen readers meet a button only
  // where it does something.
  if (!onTap) return <p className={css.row}>{content}</p>;
  return (
    <button type="button" className={css.row} onClick={onTap}>
      {content}
    </button>
  );
}
