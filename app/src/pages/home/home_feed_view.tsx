/*
 * Draws the tab bar and the two-column list under it from the state in HomeController. The feed's
 * PagedLoader gives the entries, and the type of each decides between a carousel, a ranking, a
 * fixed block and the common card. Taps and appearances go back to handlers of the controller or
 * its events, so nothing here changes the feed directly.
 */
import { ImageTabIndicator, ListView, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { ItemWorkModel } from '../../models/item_work_model';
import { FeedCard } from '../../widgets/feed/feed_card';
import { FeedSkeleton } from '../../widgets/feed/feed_skeleton';
import type { HomeController } from './home_controller';
import css from './home_feed_view.module.css';
import { ItemBanners } from './item_banners';
import { ItemRecommendUse } from './item_recommend_use';
import { ItemServiceRanking } from './item_service_ranking';

type HomeProps = { home: HomeController };

/** Stays in view while the feed scrolls under it. */
export const FeedTabBar = observer(({ home }: HomeProps) => (
  <div className={css.tabs}>
    {home.feed.tabItems.length > 0 && (
      <WrapperTabBar
        tabs={home.feed.tabItems.map(({ name }) => name)}
        index={home.feed.tabIndex}
        onTap={home.onClassTabBarTap}
        labelPadding={34}
        isScrollable
        indicator={
          <ImageTabIndicator name="search/search_tab_indicator" width={60} height={16} bottomOffset={10} />
        }
      />
    )}
  </div>
));

export const FeedView = observer(({ home }: HomeProps) => {
  const { status } = home.feed.list;
  // Without cards there is nothing for the tips to introduce, so they fold whatever `isTipsOpen`
  // says.
  const isBare = status === 'empty' || status === 'error';
  // The `|| undefined` below matters: React leaves the attribute out for undefined but would write
  // a false as `data-folded="false"`, and a selector for its mere presence would still match.
  return (
    <div className={css.feed}>
      <p className={css.tips} data-folded={isBare || !home.isTipsOpen || undefined}>
        <span>海量實用靈感 &nbsp;找到家的裝修答案</span>
      </p>
      <FeedList home={home} />
    </div>
  );
});

/** By itself: the tips above it fold without drawing the cards anew. */
const FeedList = ({ home }: HomeProps) => (
  <ListView
    list={home.feed.list}
    columns={2}
    skeleton={<FeedSkeleton />}
    onRetry={home.onRetry}
    onAppear={home.events.expose}
    className={css.list}
    noticeClassName={css.notice}
  >
    {(model, index) => HomeCard({ home, model, index })}
  </ListView>
);

/** The card of an entry; some kinds are only to be met here. */
function HomeCard({ home, model, index }: HomeProps & { model: ItemWorkModel; index: number }): ReactNode {
  // HomeCard is called as a plain function, not drawn as a component, so it must not use hooks.
  // The carousel entries carry nothing but their type; their banners are read from the feed.
  const { leftBanners, rightBanners } = home.feed;
  // Both carousels share one controller, so a single switch rests or starts the two together.
  const carousel = { onTap: home.onBannerTap, controller: home.bannerSwiper };
  switch (model.type) {
    case 'banner_left':
      return <ItemBanners {...carousel} banners={leftBanners} isLeft />;
    case 'banner_right':
      return <ItemBanners {...carousel} banners={rightBanners} />;
    case 'hot_list':
    case 'style_list':
    case 'service_list':
      return <ItemServiceRanking model={model} onCompanyTap={home.onRankingCompanyTap} />;
    case 'recommend':
      return <ItemRecommendUse />;
    // Kinds not named above end here as well, so a new type from the platform is drawn as a common
    // card until it gets a case.
    default:
      return (
        <FeedCard
          index={index}
          model={model}
          sourcePage="home"
          onTap={home.events.open}
          onNotInterest={home.onNotInterest}
          onSurveyTap={home.onSurveyItemTap}
        />
      );
  }
}
