/*
 * Draws the rankings page: the region as title, a header with picture and update time, pinned tabs
 * for the rankings, tabs for styles and the companies with their places. The entry of rankings
 * that the controller has selected gives the colours and the picture, so these change together
 * with the list. Taps go to the controller, and the small components observe it and redraw when
 * its values change.
 */
import { BasePage, u } from '@atrio/toolkit';
import { ButtonsTabBar, FittingText, RoundTabIndicator, WrapperImage, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { ItemCompany } from '../../widgets/cards/item_company';
import { CompanyListView } from '../../widgets/company';
import { RankingCompanyController } from './ranking_company_controller';
import css from './ranking_company_page.module.css';
import { rankings } from './rankings';
import { showRules } from './rules_dialog';
import { NoCompanies, TopCompaniesAppBar, TopCompaniesView } from './top_companies_view';

type PageProps = { page: RankingCompanyController };

/** The best companies of a region by popularity, service or style. */
export const RankingCompanyPage = BasePage({
  name: 'RankingCompanyPage',
  title: () => '設計師榜',
  binding: () => new RankingCompanyController(),
  backgroundColor: 'var(--ground)',
  extendBodyBehindAppBar: true,
  appBar: (page) => <TopCompaniesAppBar page={page} title={<RegionButton page={page} />} />,
  // The view is told that there is nothing more to load, so places run through one single list.
  // They come from the position and not from the data: index 0 is place 1, and index 3 is the
  // first without a medal.
  body: (page) => (
    <div className={css.page} style={{ background: page.ranking.color }}>
      <TopCompaniesView
        page={page}
        header={<Header page={page} />}
        bar={<Rankings page={page} />}
        hasMore={false}
      >
        <Styles page={page} />
        <CompanyListView list={page.companies} onAppear={page.listExposure} empty={<NoCompanies />}>
          {(company, index) => (
            <div className={css.company}>
              <ItemCompany model={company} isRanking onTap={(tapped) => page.onItemTap(tapped)} />
              <Place place={index + 1} />
            </div>
          )}
        </CompanyListView>
      </TopCompaniesView>
    </div>
  ),
});

/**
 * The app bar around it sets --dark: at 0% the arrow is white over the picture, at 100%, once more
 * than half of the header has passed, it is #999.
 */
const RegionButton = observer(({ page }: PageProps) => (
  <button type="button" className={css.region} onClick={page.onRegionSelected}>
    {page.regionName}
    <WrapperImage
      name="common/icon_arrow_fill_down_q"
      size={u(30)}
      color="color-mix(in srgb, #999 var(--dark), #fff)"
    />
  </button>
));

/**
 * The values are taken apart inside the observed function, so reading them there is what makes the
 * header redraw. The update line stays empty only when the list has failed and no time is known;
 * while the first reply is under way it shows the bare word 更新.
 */
const Header = observer(({ page: { ranking, rankingType, updateTime, companies } }: PageProps) => (
  <div className={css.header}>
    <WrapperImage name={ranking.picture} className={css.picture} />
    <button
      type="button"
      className={css.rules}
      style={{ background: ranking.ruleColor }}
      onClick={() => showRules('榜單說明', rules)}
    >
      榜單規則
    </button>
    <p className={css.update}>{(updateTime || companies.status !== 'error') && `${updateTime}更新`}</p>
    <div className={css.description}>
      {rankingType === 0 ? (
        <FittingText text="綜合近期設計公司活躍及人氣計算人氣指數，每日更新" />
      ) : (
        ['綜合嚴選', '定期更新', '真實數據'].map((virtue) => (
          <span key={virtue} className={css.virtue}>
            <WrapperImage name="ranking/ranking_correct" size={u(32)} />
            {virtue}
          </span>
        ))
      )}
    </div>
  </div>
));

/**
 * One text explains all the rankings, so the dialog needn't know which of them is shown.
 */
const rules = (
  <>
    <p>
      設計公司榜單基於平台大數據和用戶真實互動數據評選，幫助Atrio友們更直觀地了解設計公司，找到心儀的設計服務。
    </p>
    <p>人氣榜：綜合近期設計公司活躍及人氣計算人氣指數，每日更新。</p>
    <p>風格榜：根據本地裝修公司作品數量、作品質量、作品熱度，得出風格作品排名。</p>
    <p>
      服務榜：根據本地裝修公司的服務水平、施工品質、設計能力、口碑評價、公司熱度等綜合數據作為參考，得出服務榜單排名。
    </p>
  </>
);

/**
 * A tab's index is used directly as rankingType, so the order of the entries in rankings matters
 * beyond the looks: companyRankingType 2 in the page's arguments opens the third entry, and Header
 * tests for 0 to choose its description.
 */
const Rankings = observer(({ page }: PageProps) => (
  <div className={css.tabs}>
    <WrapperTabBar
      tabs={rankings.map(({ title }) => title)}
      index={page.rankingType}
      onTap={page.onTabBarChanged}
      labelPadding={0}
      labelStyle={{ size: 32, color: 'var(--chosen)' }}
      unselectedLabelStyle={{ size: 28, color: 'var(--others)' }}
      indicator={
        <RoundTabIndicator
          width={48}
          height={6}
          radius={10}
          bottomOffset={6}
          color="linear-gradient(90deg, #ffef00, #ff771f)"
        />
      }
    />
  </div>
));

const Styles = observer(({ page }: PageProps) => {
  const titles = page.tabStyleTitle;
  // Empty for a ranking without styles, and also before the configuration has come; the whole bar
  // is left out then.
  if (!titles.length) return null;
  return (
    <ButtonsTabBar
      className={css.styles}
      tabs={titles}
      index={page.tabStyleIndex}
      onTap={page.onTabBarStyleChanged}
      height={64}
      radius={32}
      padding={32}
      gap={20}
      selectedDecoration={{ background: 'linear-gradient(90deg, #ffdf9c, #fff)', color: '#82431b' }}
      unselectedDecoration={{ background: '#593173', color: '#fff' }}
    />
  );
});

/** A medal for the first three, a number for all others. */
const Place = ({ place }: { place: number }) => (
  <div className={css.badge}>
    {place <= 3 ? (
      <WrapperImage name={`ranking/ranking_top_${place}`} width={u(60)} alt={`第 ${place} 名`} />
    ) : (
      <>
        <WrapperImage name="ranking/ranking_top_other" width={u(48)} />
        <b>{place}</b>
      </>
    )}
  </div>
);
