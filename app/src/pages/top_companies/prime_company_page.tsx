/*
 * Lays out the page of featured companies: an app bar, a header with pictures, a pinned row with
 * the region and the labels, and a list that goes on loading further pages. All parts share the
 * controller that binding makes. Taps go to it, it asks for the list again, and RegionAndLabels
 * redraws from the values that change there.
 */
import { BasePage, PageTitle, u } from '@atrio/toolkit';
import { ButtonsTabBar, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { ItemCompany } from '../../widgets/cards/item_company';
import { CompanyListView } from '../../widgets/company';
import { PrimeCompanyController } from './prime_company_controller';
import css from './prime_company_page.module.css';
import { showRules } from './rules_dialog';
import { NoCompanies, TopCompaniesAppBar, TopCompaniesView } from './top_companies_view';

type PrimeProps = { prime: PrimeCompanyController };

/** The companies that the platform stands up for, in one region. */
export const PrimeCompanyPage = BasePage({
  name: 'PrimeCompanyPage',
  binding: () => new PrimeCompanyController(),
  backgroundColor: '#f2f2f2',
  extendBodyBehindAppBar: true,
  appBar: (prime) => (
    <TopCompaniesAppBar page={prime} title={<PageTitle className={css.title}>優選公司</PageTitle>} />
  ),
  // listExposure and onRegionSelected are arrow fields of the controller and can be handed over
  // bare; onItemTap is a method and needs the arrow around it to keep its this.
  body: (prime) => (
    <div className={css.page}>
      <TopCompaniesView page={prime} header={<Header />} bar={<RegionAndLabels prime={prime} />} hasMore>
        <div className={css.companies}>
          <CompanyListView list={prime.companies} onAppear={prime.listExposure} empty={<NoCompanies />}>
            {(company) => <ItemCompany model={company} onTap={(tapped) => prime.onItemTap(tapped)} />}
          </CompanyListView>
        </div>
      </TopCompaniesView>
    </div>
  ),
});

const Header = () => (
  <>
    <WrapperImage name="company/prime_company_bg" className={css.picture} />
    <WrapperImage name="company/prime_company_tips" className={css.tips} />
    <button type="button" className={css.rules} onClick={() => showRules('入選門檻', rules)}>
      查看優選說明
    </button>
  </>
);

/**
 * Nothing here depends on the region or on a reply, so one element made with the module serves
 * each opening of the dialog.
 */
const rules = (
  <>
    <p>設計公司需上傳裝修資質並審核通過、提供基礎完工保固服務、並上傳作品數量≥5個</p>
    <p>
      <span className={css.badge}>1</span>
      安心服務：免丈量費＞超長保固＞樣板間參觀＞穩定合作工班＞3D透視圖＞簽訂合約保障
    </p>
    <p>
      <span className={css.badge}>2</span>
      真實口碑：作品獲獎＞施工動態＞口碑評價＞設計師團隊
    </p>
  </>
);

/**
 * Observes the controller because the tabs come in late, with the configuration and the list
 * reply. With two labels and the second chosen the index is 1; tapping that one again makes it -1.
 */
const RegionAndLabels = observer(({ prime }: PrimeProps) => (
  <div className={css.bar}>
    <button type="button" className={css.region} onClick={prime.onRegionSelected}>
      <WrapperImage name="common/icon_loaction_q" size={u(36)} />
      {prime.regionName}
      <WrapperImage name="common/icon_arrow_fill_down_q" size={u(32)} color="#b2b2b2" />
    </button>
    <ButtonsTabBar
      className={css.labels}
      tabs={prime.tabTitle}
      index={prime.tabIndex}
      onTap={prime.onTabBarChanged}
      height={64}
      radius={32}
      padding={32}
      gap={20}
      unselectedDecoration={{ background: '#f5f5f5', color: 'var(--ink2)' }}
    />
  </div>
));
