import { heroTag } from '@atrio/basics';
import { Spinner, useLayer } from '@atrio/toolkit';
import { IconRefresh } from '@tabler/icons-react';
import { when } from 'mobx';
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { flyFromHero } from './hero_flight';
import css from './image_browser.module.css';
import { WrapperCachedNetworkImage } from './network_image';
import { type PictureGestureHandlers, PictureGestures } from './picture_gestures';
import { turnPagesByMouse } from './turn_pages_by_mouse';

type ImageBrowserProps = Partial<Omit<PictureGestureHandlers, 'onSlide'>> & {
  images: readonly string[];
  /** The page shown first; below 0, as for a picture that isn't among them, the first one. */
  index?: number;
  /** Called when the pages have come to rest on another picture. */
  onPageChanged?: (index: number) => void;
  /** The black behind a picture that is dragged away stays as it is. */
  keepsBackground?: boolean;
  /** What stands before a picture's address in the `data-hero` of its small version on the page below. */
  heroTagPrefix?: string;
};

/** Pictures to either side that are loaded ahead. */
const ahead = 2;

/**
 * Pictures over the whole screen, one a page: swiped sideways, pinched, panned and tapped twice to zoom,
 * dragged up or down to close.
 */
export function ImageBrowser({
  images,
  index = 0,
  onPageChanged,
  keepsBackground,
  heroTagPrefix = '',
  maxScale = 5,
  ...handlers
}: ImageBrowserProps) {
  const pages = useRef<HTMLDivElement>(null);
  const background = useRef<HTMLDivElement>(null);
  const reported = useRef(Math.max(0, index));
  const [current, setCurrent] = useState(reported.current);

  useLayoutEffect(() => {
    pages.current!.scrollLeft = reported.current * pages.current!.clientWidth;
  }, []);
  useEffect(() => turnPagesByMouse(pages.current!), []);

  const layer = useLayer();
  const fly = useEffectEvent((direction: 'in' | 'out') => {
    const picture = pages.current!.children[current]?.firstElementChild;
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
    if (!keepsBackground) background.current!.style.opacity = String(opacity);
  };
  const report = (page: number) => {
    if (page === reported.current) return;
    reported.current = page;
    onPageChanged?.(page);
  };

  return (
    <div className={css.browser}>
      <div ref={background} className={css.background} />
      <div
        ref={pages}
        className={css.pages}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys turn the pages
        tabIndex={0}
        onScroll={({ currentTarget }) => setCurrent(pageOf(currentTarget))}
        onScrollEnd={({ currentTarget }) => report(pageOf(currentTarget))}
      >
        {images.map((url, page) => (
          <ZoomablePicture
            key={`${page} ${url}`}
            isCurrent={page === current}
            handlers={{ ...handlers, maxScale, onSlide: fade }}
          >
            {Math.abs(page - current) <= ahead && (
              <WrapperCachedNetworkImage
                url={url}
                alt={`圖片 ${page + 1} / ${images.length}`}
                fit="contain"
                isEager
                placeholder={<Spinner color="#fff" className={css.spinner} />}
                errorWidget={(reload) => <FailedPicture onTap={reload} />}
              />
            )}
          </ZoomablePicture>
        ))}
      </div>
    </div>
  );
}

const pageOf = ({ scrollLeft, clientWidth }: Element) => Math.round(scrollLeft / clientWidth);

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
    <div ref={page} className={css.page} aria-hidden={!isCurrent}>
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
