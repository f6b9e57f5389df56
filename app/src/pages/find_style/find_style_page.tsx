/*
 * Assembles the page from a large picture of the current style, the strip that changes it and the
 * feed of its works. The controller holds the shared state; the parts read it and report taps and
 * touches back. Scrolling yields one progress value from 0 to 1, which fades in the bars that
 * replace the strip and closes the menus while it is below 1. To move the list, the controller
 * calls functions that `Content` connects to the real elements after mounting.
 */
import { BasePage, PageStateEmpty, PageStateRequestError } from '@atrio/toolkit';
import { ButtonsTabBar, useCssVariables, usePassing, WrapperEasyRefresh, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import { FeedSkeleton } from '../../widgets/feed/feed_skeleton';
import { FindStyleAppBar } from './find_style_app_bar';
import { FindStyleController } from './find_style_controller';
import { menuTitles } from './find_style_filters';
import { MenuHeader, MenuView } from './find_style_menus';
import css from './find_style_page.module.css';
import { followList } from './find_style_scroll';
import { FindStyleWorks } from './find_style_works';
import { ClassLayers, StyleClassStrip } from './style_class_strip';

type FindStyleProps = { findStyle: FindStyleController };

/** The works of one decoration style at a time, under a large picture of it. */
export const FindStylePage = BasePage({
  name: 'FindStylePage',
  binding: () => new FindStyleController(),
  backgroundColor: '#fff',
  extendBodyBehindAppBar: true,
  appBar: (findStyle) => <FindStyleAppBar findStyle={findStyle} />,
  loading: () => <ContentLoading />,
  // The controller reports "empty" when the styles have loaded and there are none; the number of
  // works plays no part in that test.
  empty: () => (
    <div className={css.notice}>
      <PageStateEmpty text="沒有符合條件的內容" />
    </div>
  ),
  error: (findStyle) => (
    <div className={css.notice}>
      <PageStateRequestError retry={() => findStyle.onRetry()} />
    </div>
  ),
  body: (findStyle) => <Content findStyle={findStyle} />,
});

const Content = ({ findStyle }: FindStyleProps) => {
  const scroller = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const picture = useRef<HTMLDivElement>(null);
  // Progress goes straight to the controller, which also folds the menus away for values below 1,
  // since their header belongs under the fully shown bars.
  const fade = usePassing<HTMLElement>(findStyle.onListScroll);
  const works = useRef<HTMLDivElement>(null);
  // Runs after the refs are filled and before the browser paints. Until then the controller's
  // scroll functions are placeholders: `isPastFilters` says true and `toFilters` does nothing, so
  // a refresh that comes earlier moves nothing. What `followList` returns is the effect's cleanup.
  useLayoutEffect(() => {
    const elements = {
      scroller: scroller.current!,
      content: content.current!,
      picture: picture.current!,
      works: works.current!,
    };
    return followList(elements, findStyle);
  }, [findStyle]);

  // A touch that moves anywhere over the content closes the menus. `onRefresh` is false because
  // `followList` handles the pull itself: it stretches the picture and loads nothing. It also
  // shifts the `pulled` element and makes it inert during a glide, so the floating bars stay
  // outside that element.
  return (
    <div className={css.page}>
      <ClassLayers findStyle={findStyle} />
      <div className={css.content} onTouchMove={findStyle.onContentScrollPointerMove}>
        <WrapperEasyRefresh ref={scroller} list={findStyle.list} onRefresh={false}>
          <div ref={content} className={css.pulled}>
            <div className={css.header}>
              {/* As long as it passes the upper edge the bars fade in. */}
              <i ref={fade} className={css.fade} />
              <div ref={picture} className={css.picture}>
                <ClassLayers findStyle={findStyle} hasPictures />
              </div>
              <StyleClassStrip findStyle={findStyle} />
              <FilterChips findStyle={findStyle} />
            </div>
            <div ref={works} className={css.works}>
              <FindStyleWorks findStyle={findStyle} />
            </div>
          </div>
        </WrapperEasyRefresh>
      </div>
      <FloatingTags findStyle={findStyle} />
      <MenuHeader findStyle={findStyle} />
      <MenuView findStyle={findStyle} />
    </div>
  );
};

/**
 * A chip can be tapped while the filter bar is still out of sight. The controller notes the index,
 * scrolls the works up to the bar and opens that menu only if the list has arrived there.
 */
const FilterChips = ({ findStyle }: FindStyleProps) => (
  <div className={css.chips}>
    {menuTitles.map((title, index) => (
      <button key={title} type="button" className={css.chip} onClick={() => findStyle.onListFilterTap(index)}>
        {title}
        <WrapperImage name="common/icon_arrow_fill_down_q" color="#fff" className={css.arrow} />
      </button>
    ))}
  </div>
);

/** Takes the place of the strip of classes once that has been scrolled away. */
const FloatingTags = observer(({ findStyle }: FindStyleProps) => {
  const { styleClassList, classIndex, onStyleClassTagTap, onShowFilterTap } = findStyle;
  // The fade follows every step of the progress through this variable, while `inert` below changes
  // only as the progress crosses 0.9, so half-faded tags can't be tapped by accident.
  const bar = useCssVariables(() => ({ '--float': findStyle.floatProgress }));
  // Choosing a tag closes an open menu, brings the works to the filter bar and selects the style.
  // The 篩選 button closes the menus if they are open, and otherwise opens the one used last, or the
  // first if none was.
  return (
    <div ref={bar} className={css.tags} inert={!findStyle.isFloating} data-menus>
      <ButtonsTabBar
        className={css.tagBar}
        tabs={styleClassList.map(({ style }) => style)}
        index={classIndex}
        onTap={onStyleClassTagTap}
        unselectedDecoration={{ background: '#f5f5f5', color: 'var(--ink2)' }}
        height={64}
        fontSize={28}
        radius={32}
        padding={28}
        gap={16}
      />
      <button type="button" className={css.filter} onClick={onShowFilterTap}>
        篩選
        <WrapperImage name="common/icon_arrow_fill_down_q" color="var(--ink2)" className={css.arrow} />
      </button>
    </div>
  );
});

/** Shown while the classes load. */
const ContentLoading = () => (
  <div className={css.loading} aria-busy="true">
    <div className={css.header}>
      <i className={css.pictureSkeleton} />
      <div className={css.cardSkeleton}>
        <i />
        <i />
        <i />
      </div>
      <div className={css.chips}>
        {menuTitles.map((title) => (
          <i key={title} className={css.chipSkeleton} />
        ))}
      </div>
    </div>
    <FeedSkeleton />
  </div>
);
