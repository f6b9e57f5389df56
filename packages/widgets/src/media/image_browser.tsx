import { heroTag } from '@atrio/basics';
import { Spinner, useLayer } from '@atrio/toolkit';
import { IconRefresh } from '@tabler/icons-react';
import { when } from 'mobx';
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { type OnPull, SnapPager } from '../tabs';
import { flyFromHero } from './hero_flight';
import css from './image_browser.module.css';
import { WrapperCachedNetworkImage } from './network_image';
import { type PictureGestureHandlers, PictureGestures } from './picture_gestures';
import { turnPagesByMouse } from './turn_pages_by_mouse';

type ImageBrowserProps = Partial<Omit<PictureGestureHandlers, 'onSlide'>> & {
  /** May grow at both ends; what comes in front raises `index` in the same change. */
  images: readonly string[];
  /**
   * The picture in view; a change shows another one at once. Below 0, as for a picture that isn't among them,
   * the first one.
   */
  index?: number;
  /** Called when the pages have come to rest on another picture. */
  onPageChanged?: (index: number) => void;
  /** Lets the first and the last picture be pulled beyond the ends. */
  onPull?: OnPull;
  /** Pictures to either side that are loaded ahead, 2 unless said otherwise; no others are kept. */
  ahead?: number;
  background?: string;
  /** The background of a picture that is dragged away stays as it is. */
  keepsBackground?: boolean;
  /** What stands before a picture's address in the `data-hero` of its small version on the page below. */
  heroTagPrefix?: string;
  /** Bars and captions over the pictures; they place themselves. */
  children?: ReactNode;
};

/**
 * Pictures over the whole screen, or in a card, one a page: swiped sideways, pinched, panned and tapped twice
 * to zoom. With `onClose` they are dragged up or down to close; without it, such drags are left to the list or
 * pager around them.
 */
export function ImageBrowser({
  images,
  index = 0,
  onPageChanged,
  onPull,
  ahead = 2,
  background = '#000',
  keepsBackground,
  heroTagPrefix = '',
  maxScale = 5,
  children,
  ...handlers
}: ImageBrowserProps) {
  const pager = useRef<HTMLDivElement>(null);
  const behind = useRef<HTMLDivElement>(null);
  const keys = useMemo(() => keysOf(images), [images, images.length]);
  const [wanted, setWanted] = useState(index);
  const [current, setCurrent] = useState(Math.max(0, index));
  const reported = useRef(keys[current]);
  if (wanted !== index) {
    setWanted(index);
    setCurrent(Math.max(0, index));
  }
  useEffect(() => turnPagesByMouse(pager.current!), []);

  const layer = useLayer();
  const fly = useEffectEvent((direction: 'in' | 'out') => {
    const picture = pager.current!.children[current]?.firstElementChild?.firstElementChild;
    flyFromHero(picture as HTMLElement, heroTagPrefix + heroTag(images[current] ?? ''), direction);
  });
  useLayoutEffect(() => {
    fly('in');
    return (
      layer &&
      when(
        () => layer.phase === 'leaving',
        () => fly('out'),
      )
    );
  }, [layer]);

  const fade = (opacity: number) => {
    if (!keepsBackground) behind.current!.style.opacity = String(opacity);
  };
  const settle = (page: number) => {
    setCurrent(page);
    if (keys[page] === reported.current) return;
    reported.current = keys[page];
    onPageChanged?.(page);
  };

  return (
    <div className={css.browser}>
      <div ref={behind} className={css.background} style={{ background }} />
      <SnapPager ref={pager} index={current} jumps reach={ahead} onRest={settle} onPull={onPull}>
        {images.map((url, page) => (
          <ZoomablePicture
            key={keys[page]}
            isCurrent={page === current}
            handlers={{ ...handlers, maxScale, onSlide: fade }}
          >
            <WrapperCachedNetworkImage
              url={url}
              alt={`圖片 ${page + 1} / ${images.length}`}
              fit="contain"
              isEager
              placeholder={<Spinner color="#fff" className={css.spinner} />}
              errorWidget={(reload) => <FailedPicture onTap={reload} />}
            />
          </ZoomablePicture>
        ))}
      </SnapPager>
      {children}
    </div>
  );
}

/** The same picture may stand there twice, as in rounds that begin anew. */
function keysOf(images: readonly string[]): string[] {
  const times = new Map<string, number>();
  return images.map((url) => {
    const time = (times.get(url) ?? 0) + 1;
    times.set(url, time);
    return `${time} ${url}`;
  });
}

type ZoomablePictureProps = { isCurrent: boolean; handlers: PictureGestureHandlers; children: ReactNode };

function ZoomablePicture({ isCurrent, handlers, children }: ZoomablePictureProps) {
  const page = useRef<HTMLDivElement>(null);
  const picture = useRef<HTMLDivElement>(null);
  const gestures = useRef<PictureGestures>(null);
  const currentHandlers = useEffectEvent(() => handlers);

  useEffect(() => {
    const made = new PictureGestures(page.current!, picture.current!, () => currentHandlers());
    gestures.current = made;
    return () => made.dispose();
  }, []);
  useEffect(() => {
    if (!isCurrent) gestures.current!.reset();
  }, [isCurrent]);

  return (
    <div ref={page} className={css.page} data-held={handlers.onLongPress !== undefined}>
      <div ref={picture} className={css.picture}>
        {children}
      </div>
    </div>
  );
}

function FailedPicture({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={css.failed} onClick={onTap}>
      <IconRefresh size={45} />
      圖片加載失敗，請重試
    </button>
  );
}
