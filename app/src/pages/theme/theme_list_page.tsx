import { BaseStatusPage, MvcSetting } from '@atrio/mvc';
import { NavBar } from '@atrio/ostra_mvc';
import {
  BallPulseFooter,
  RoundTabIndicator,
  Swiper,
  showBottomDialog,
  WrapperCachedNetworkImage,
  WrapperTabBar,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { ThemeListItemWidget } from '../../widgets/cards/theme_list_item_widget';
import { ThemeListSkeleton } from '../../widgets/cards/theme_list_skeleton';
import { ShareDialog } from '../../widgets/share';
import { ShareButton } from './share_button';
import { ThemeListController, themeTabs } from './theme_list_controller';
import css from './theme_list_page.module.css';

type ListProps = { list: ThemeListController };

/** The topics, newest or most popular first, under a carousel of the editors' choice. */
export const ThemeListPage = BaseStatusPage({
  name: 'ThemeListPage',
  backgroundColor: '#fff',
  binding: () => new ThemeListController(),
  appBar: (list) => (
    <NavBar
      title="專題精選"
      onBackTap={list.onBackTap}
      actions={<ShareButton onTap={() => share(list.shareUrl)} />}
    />
  ),
  loading: () => (
    <>
      <i className={css.bannerSkeleton} />
      <ThemeListSkeleton />
    </>
  ),
  body: (list) => (
    <>
      <Banners list={list} />
      <Tabs list={list} />
    </>
  ),
});

function share(link: string) {
  const { themeListElement } = FirebaseEventV2;
  showBottomDialog(
    <ShareDialog
      model={{ type: 'other', link, imageUrl: '' }}
      onCopyLink={() => themeListElement('分享_復製鏈接')}
      onLine={() => themeListElement('分享_Line')}
      onFacebook={() => themeListElement('分享_FB')}
    />,
  );
}

const Banners = observer(({ list }: ListProps) => (
  <div className={css.banners}>
    <Swiper
      label="編輯精選"
      itemCount={list.banners.length}
      itemBuilder={(index) => {
        const { title, imgUrl } = list.banners[index];
        return (
          <button type="button" className={css.banner} onClick={() => list.onBannerItemClick(index)}>
            <WrapperCachedNetworkImage url={imgUrl} alt={title} isEager />
          </button>
        );
      }}
      autoplayDelay={5000}
      viewportFraction={0.85}
      scale={0.9}
      controller={list.bannerController}
      onIndexChanged={list.bannerOnIndexChanged}
    />
  </div>
));

const Tabs = observer(({ list }: ListProps) => {
  const { tabIndex, refreshNotifier, showSkeleton } = list;
  const bar = useRef<HTMLDivElement>(null);
  const themes = useRef<HTMLDivElement>(null);

  // The other tab begins at its first topic. A carousel that has been scrolled away stays away.
  useLayoutEffect(() => {
    const hidden = bar.current!.getBoundingClientRect().bottom - themes.current!.getBoundingClientRect().top;
    if (hidden > 0) themes.current!.closest('main')!.scrollTop -= hidden;
  }, [tabIndex]);

  return (
    <>
      <div ref={bar} className={css.tabs}>
        <WrapperTabBar
          tabs={themeTabs.map(({ title }) => title)}
          index={tabIndex}
          onTap={list.onTabBarSwitch}
          isScrollable
          labelPadding={0}
          labelWidth={200}
          labelStyle={{ size: 32 }}
          indicator={<RoundTabIndicator width={22} height={2} radius={5} />}
        />
      </div>
      <div ref={themes} className={css.themes}>
        {showSkeleton ? <ThemeListSkeleton /> : <Themes list={list} />}
        <BallPulseFooter list={refreshNotifier} />
      </div>
    </>
  );
});

const Themes = observer(({ list: { refreshNotifier, onThemeItemClick, reloadThemes } }: ListProps) => {
  const { listData, hasFailed } = refreshNotifier;
  if (hasFailed && !listData.length) {
    return <div className={css.failed}>{MvcSetting.statusError(reloadThemes)}</div>;
  }
  return listData.map((theme) => (
    <ThemeListItemWidget key={theme.id} model={theme} onTap={onThemeItemClick} />
  ));
});
