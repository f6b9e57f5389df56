/*
 * Lays the app bar, the folding header, the tabs and the feed around one shared `HomeController`.
 * `followScroll` writes the scroll position to `home.scrolled`, and the header's shape is derived
 * from that number, then handed to the style sheet as variables. The extra `headerTravel` of
 * height under the content gives the sticky part room to stand still while the header folds.
 */
import { BasePage, u } from '@atrio/toolkit';
import { useCssVariables, WrapperEasyRefresh } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import { HomeAppBar } from './home_app_bar';
import { HomeController } from './home_controller';
import { FeedTabBar, FeedView } from './home_feed_view';
import { headerShape, headerTravel, maxHeaderHeight } from './home_header_shape';
import { HomeHeaderView } from './home_header_view';
import css from './home_page.module.css';
import { followScroll } from './home_scroll';

/** The first tab: a header with entrances and the endless feed of homes under it. */
export const HomePage = BasePage({
  name: 'HomePage',
  binding: () => new HomeController(),
  backgroundColor: '#fff',
  extendBodyBehindAppBar: true,
  appBar: (home) => <HomeAppBar home={home} />,
  body: (home) => <HomeBody home={home} />,
});

const HomeBody = observer(({ home }: { home: HomeController }) => {
  const scroller = useRef<HTMLDivElement>(null);
  // A layout effect runs once the element exists, so the ref can't be null here. The function that
  // `followScroll` returns serves as the cleanup and takes the scroll listener off.
  useLayoutEffect(() => followScroll(scroller.current!, home), [home]);
  const header = useCssVariables(() => {
    const { travelled, folded } = headerShape(home.scrolled);
    return { '--travelled': u(travelled), '--folded': u(folded) };
  });
  // The cover's strength is the share of the greatest header height that the page has moved,
  // capped at 1. With a height of 200, an offset of 50 gives 0.25 and one of 300 gives 1.
  const cover = useCssVariables<HTMLElement>(() => {
    const { pageOffset } = headerShape(home.scrolled);
    return { '--covering': Math.min(pageOffset / maxHeaderHeight(home.header.hasTopBanner), 1) };
  });

  return (
    <div className={css.page}>
      <i ref={cover} className={css.cover} />
      <WrapperEasyRefresh
        ref={scroller}
        className={css.scroller}
        list={home.feed.list}
        onRefresh={home.refreshList}
        footerColor="#f2f4f7"
      >
        <div>
          {/* It sticks to the top until the header has shown its end; so long the feed stands still. */}
          <div className={css.content}>
            <HomeHeaderView ref={header} header={home.header} />
            <FeedTabBar home={home} />
            <FeedView home={home} />
          </div>
          <div style={{ height: u(headerTravel) }} />
        </div>
      </WrapperEasyRefresh>
    </div>
  );
});
