/*
 * Draws the fixed page of the platform's official account, without loading anything or keeping any
 * state. The contact values come from the settings, while the other texts stand in the code.
 */
import { BaseController, BasePage, PageTitle, u } from '@atrio/toolkit';
import { NavBar, WrapperImage } from '@atrio/widgets';
import { officialAccount } from '../../settings/official_account';
import css from './company_atrio_page.module.css';

/**
 * Read once, when the module loads, so a later change to the settings object would not reach the
 * page.
 */
const { site, facebook, youtube, phone } = officialAccount;

/** The platform's official account: what the platform is, and where to find it. */
export const CompanyAtrioPage = BasePage({
  name: 'CompanyAtrioPage',
  // The page has no logic of its own, so the plain base class is enough.
  binding: () => new BaseController(),
  extendBodyBehindAppBar: true,
  // As the body extends behind the bar, the header picture can reach up to the top edge.
  appBar: () => <NavBar className={css.bar} />,
  body: () => (
    <div className={css.page}>
      <WrapperImage name="company/company_atrio_header" className={css.header} />
      <div className={css.scroller}>
        <article className={css.card}>
          <PageTitle>Atrio環景</PageTitle>
          <p className={css.kind}>Atrio平台官方帳號</p>
          <p className={css.about}>
            Atrio室內設計是一家匯聚全台灣的設計公司、室內設 計作品、裝修知識及資訊的裝修媒介平台。以圖庫、文
            章和影音等多媒體方式，為廣大業主提供各種裝修疑難 雜症的解決方案，幫助業主解決裝修前找靈感、找設計
            公司，裝修中找攻略、定方案，裝修後軟裝搭配等問題。讓你輕鬆應對裝修居家生活難題，陪你打造夢想之家。
          </p>
          <h2>聯絡我們</h2>
          <Contact label="官方網站">{site}</Contact>
          <Contact label="FB粉絲團">{facebook}</Contact>
          <Contact label="Youtube">{youtube}</Contact>
          <Contact label="客服電話">{phone}</Contact>
        </article>
      </div>
      <WrapperImage name="app_logo_round" size={u(160)} className={css.logo} />
      <WrapperImage name="company/company_atrio_official" size={u(32)} className={css.badge} />
    </div>
  ),
});

/**
 * Takes a string only, so addresses and the phone number appear as plain text and can't be tapped.
 * The colon is added here; labels come without it.
 */
const Contact = ({ label, children }: { label: string; children: string }) => (
  <p className={css.contact}>
    <span>{label}：</span>
    <span>{children}</span>
  </p>
);
