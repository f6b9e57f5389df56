/*
 * Draws the head of a work's page: large pictures to swipe through, tabs for the rooms and a strip
 * of small pictures. All three show the controller's state and report back to it, so moving one
 * moves the others. Their positions count cover pages, among which a panorama is one of its own. A
 * pull on the pager is passed on as a share of the screen's width, which moves the guide and
 * decides whether the full screen opens.
 */
import { CM, heroTag } from '@atrio/basics';
import { screenWidth, u } from '@atrio/toolkit';
import {
  DesignImageNetwork,
  ImageSensor,
  SnapPager,
  WrapperCachedNetworkImage,
  WrapperImage,
  WrapperTabBar,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import css from './works_cover.module.css';
import type { WorksDetailController } from './works_detail_controller';
import type { CoverPage } from './works_detail_cover';

type CoverProps = { work: WorksDetailController };

/** The work's pictures, its rooms, and all pictures once more, small. */
export const WorksCover = observer(({ work }: CoverProps) => {
  const { coverPages: pages, rooms } = work;
  if (!pages.length) return null;
  return (
    <>
      <div className={css.cover}>
        <PullGuide work={work} />
        <SnapPager
          index={work.coverIndex}
          onPageChange={work.onCoverPageChanged}
          reach={2}
          jumps
          onPull={(distance, isLetGo) => work.onCoverPull(distance / screenWidth(), isLetGo)}
        >
          {pages.map((page, index) => (
            <Picture key={index} work={work} page={page} index={index} />
          ))}
        </SnapPager>
        {work.showCoverMask && (
          <button type="button" className={css.mask} onClick={work.onCoverMaskTap}>
            <WrapperImage name="mask/work_detail_click_mask" isMoving size={u(96)} />
            點擊進入全屏模式
          </button>
        )}
      </div>
      {rooms.length > 0 && (
        <WrapperTabBar
          className={css.rooms}
          tabs={rooms.map(({ label }) => label)}
          index={work.roomIndex}
          onTap={work.onCoverTabBarTap}
          isScrollable
        />
      )}
      <Previews work={work} />
    </>
  );
});

/** Stands behind the last picture and comes into view as that is pulled aside. */
const PullGuide = observer(({ work }: CoverProps) => (
  <p className={css.guide} aria-hidden style={{ '--pull': work.coverPull } as CSSProperties}>
    <span className={css.arrow} data-turned={work.isPulledFarEnough}>
      <WrapperImage name="icon/icon_arrow_left" size={u(28)} />
    </span>
    釋放進入全屏模式
  </p>
));

type PictureProps = CoverProps & { page: CoverPage; index: number };

function Picture({ work, page: { picture, isPanorama }, index }: PictureProps) {
  // A panorama opens its own page and needs no index. The other pages report theirs, from which
  // the controller works out the picture.
  if (isPanorama) {
    return (
      <button type="button" className={css.picture} aria-label="720°環景" onClick={work.onPanoramicTap}>
        <ImageSensor imageUrl={picture.watermarkUrl} />
        <WrapperImage name="icon_vr" isMoving size={u(120)} className={css.panorama} />
      </button>
    );
  }
  return (
    <button
      type="button"
      className={css.picture}
      aria-label={`查看大圖 ${picture.spaceCn}`}
      data-hero={heroTag(picture.watermarkUrl)}
      onClick={() => work.onCoverImageTap(index)}
    >
      <WrapperCachedNetworkImage url={picture.watermarkUrl} background={CM.randomWithIndex(index)} isEager />
    </button>
  );
}

/** So many small pictures stand beside the one that leads to all of them. */
const inView = 4;

/**
 * With more than 4 pages a further button joins the strip, showing the last picture and the count
 * of all pages: 9 pages read +9, not +5. The small pictures only move the cover, while this button
 * opens the full screen.
 */
const Previews = observer(({ work }: CoverProps) => {
  const { coverPages: pages, coverIndex } = work;
  const strip = useRef<HTMLDivElement>(null);

  // Runs when coverIndex changes and not on other renders, so a strip that the user has scrolled
  // by hand stays put until the cover moves.
  useLayoutEffect(() => follow(strip.current!, coverIndex), [coverIndex]);

  return (
    <div className={css.previews}>
      <div ref={strip} className={css.strip}>
        {pages.map(({ picture }, index) => (
          <button
            key={index}
            type="button"
            aria-label={`第 ${index + 1} 張`}
            aria-current={index === coverIndex}
            onClick={() => work.onCoverPreviewItemTap(index)}
          >
            <DesignImageNetwork src={picture.url} background={CM.randomWithIndex(index)} />
          </button>
        ))}
      </div>
      {pages.length > inView && (
        <button
          type="button"
          className={css.more}
          aria-label={`查看全部圖片 +${pages.length}`}
          onClick={work.onCoverPreviewMoreTap}
        >
          <DesignImageNetwork
            src={pages.at(-1)!.picture.url}
            background={CM.randomWithIndex(pages.length - 1)}
          />
          <span>{`+${pages.length}`}</span>
        </button>
      )}
    </div>
  );
});

/** Moves the strip as little as it takes to show this picture; a room further off begins the strip. */
function follow(strip: HTMLElement, index: number) {
  const [first, second] = strip.children as unknown as HTMLElement[];
  // A step can't be measured with fewer than two pictures, and a single one has nowhere to scroll.
  if (!first || !second) return;
  // Measured from one left edge to the next, so that a gap between the pictures is included.
  const step = second.offsetLeft - first.offsetLeft;
  // Rounded, as the strip may rest between two pictures: scrolled by 170 with a step of 80, it
  // counts as beginning at picture 2.
  const shown = Math.round(strip.scrollLeft / step);
  // With picture 2 at the start, 2 to 5 are in view. Picture 6 is just beyond them, so the strip
  // begins at 3 and moves by one; picture 8 or picture 1 becomes the start itself. The browser
  // stops at the strip's end by itself, so a place past that needs no check.
  const place = index === shown + inView ? index - inView + 1 : index;
  if (index < shown || index >= shown + inView) strip.scrollTo({ left: place * step, behavior: 'smooth' });
}
