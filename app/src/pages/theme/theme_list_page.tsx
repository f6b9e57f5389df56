/*
 * Lays out the topic list page with its carousel, tabs and list. Each of these three is an
 * observer of its own that reads a different piece of the controller, so banners that arrive don't
 * redraw the list, and a switched tab leaves the carousel alone. Taps go to the controller, whose
 * changed state then redraws the parts that read it.
 */
import { BasePage } from '@atrio/toolkit';
import {
  Bone,
  ListView,
  NavBar,
  RoundTabIndicator,
  Swiper,
  showSheet,
  useBeginning,
  WrapperCachedNetworkImage,
  WrapperTabBar,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { ThemeListItemWidget } from '../../widgets/cards/theme_list_item_widget';
import { ThemeListSkeleton } from '../../widgets/cards/theme_list_skeleton';
import { ShareDialog } from '../../widgets/share';
import { ShareButton } from './share_button';
import { ThemeListController, themeTabs } from './theme_list_controller';
import css from './theme_list_page.module.css';

type ListProps = { list: ThemeListController };

/** The topics, newest or most popular first, under a carousel of the editors' choice. */
export const ThemeListPage = BasePage({
  name: 'ThemeListPage',
  backgroundColor: '#fff',
  binding: () => new ThemeListController(),
  // The link is built from the settings and not from loaded data, so the share button needn't wait
  // for the list.
  appBar: (list) => (
    <NavBar
      title="專題精選"
      onBackTap={list.onBackTap}
      actions={<ShareButton onTap={() => share(list.shareUrl)} />}
    />
  ),
  body: (list) => (
    <>
      <Banners list={list} />
      <Tabs list={list} />
      <Themes list={list} />
    </>
  ),
});

function share(link: string) {
  // Taken off its object and called bare, so it must remain a function that works without its
  // this.
  const { themeListElement } = FirebaseEventV2;
  // The callbacks only log which way was chosen. None is given for cancelling, so this page logs
  // nothing for it.
  showSheet(
    <ShareDialog
      model={{ type: 'other', link }}
      onCopyLink={() => themeListElement('分享_復製鏈接')}
      onLine={() => themeListElement('分享_Line')}
      onFacebook={() => themeListElement('分享_FB')}
    />,
  );
}

const Banners = observer(({ list }: ListProps) => {
  // A failed load leaves no record; the empty default then gives a carousel of no banners instead
  // of an error, and the list below is unaffected.
  const { record: banners = [], status } = list.banners;
  // Holds a place for the carousel while the banners load.
  if (status === 'loading') return <Bone height={400} />;
  // The controller passed here must be the one that the list controller stops and starts when
  // another page covers this one. The index it reports back decides which banner's exposure is
  // sent.
  return (
    <div className={css.banners}>
      <Swiper
        label="編輯精選"
        itemCount={banners.length}
        itemBuilder={(index) => (
          <button type="button" className={css.banner} onClick={() => list.onBannerItemClick(index)}>
            <WrapperCachedNetworkImage
              url={banners[index].imgUrl}
              alt={banners[index].title}
              background="var(--fill)"
              isEager
            />
          </button>
        )}
        autoplayDelay={5000}
        viewportFraction={0.85}
        scale={0.9}
        controller={list.bannerController}
        onIndexChanged={list.bannerOnIndexChanged}
      />
    </div>
  );
});

/**
 * Labels and sorts come from the same array, so the tapped index fits both: 1 is the label 最熱 and
 * the sort "hot". Reorder the array and both follow.
 */
const Tabs = observer(({ list }: ListProps) => (
  <div className={css.tabs}>
    <WrapperTabBar
      tabs={themeTabs.map(({ title }) => title)}
      index={list.tabIndex}
      onTap={list.onTabBarSwitch}
      isScrollable
      labelPadding={0}
      labelWidth={200}
      labelStyle={{ size: 32 }}
      indicator={<RoundTabIndicator width={22} height={2} radius={5} />}
    />
  </div>
));

/**
 * Reads the tab index itself, so a switch redraws this part too and gives the hook the new value,
 * even before the list has its answer.
 */
const Themes = observer(({ list }: ListProps) => (
  <div ref={useBeginning(list.tabIndex)} className={css.themes}>
    <ListView list={list.list} skeleton={<ThemeListSkeleton />} noticeClassName={css.notice}>
      {(theme) => <ThemeListItemWidget model={theme} onTap={list.onThemeItemClick} />}
    </ListView>
  </div>
));
