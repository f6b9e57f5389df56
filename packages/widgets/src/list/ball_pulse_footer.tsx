import { isAtRest, onRest, type PagedLoader } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef } from 'react';
import css from './ball_pulse_footer.module.css';
import { BallPulseIndicator } from './ball_pulse_indicator';

export type PagedList = Pick<
  PagedLoader<unknown, unknown>,
  'refresh' | 'loadMore' | 'footer' | 'page' | 'hasLoaded' | 'isRefreshing'
>;

type FooterProps = {
  list: PagedList;
  onLoad?: () => unknown;
  backgroundColor?: string;
  /** For a row that scrolls sideways. */
  isHorizontal?: boolean;
};

/**
 * The end of a paged list, in whatever scrolls: loads the next page when it comes near, and shows nothing
 * unless it is loading.
 */
export const BallPulseFooter = observer(
  ({ list, onLoad = () => list.loadMore(), backgroundColor, isHorizontal }: FooterProps) => {
    const nearEnd = useRef<HTMLElement>(null);
    const load = useEffectEvent(() => void onLoad());
    const { footer, page, hasLoaded, isRefreshing } = list;
    const canLoad = (hasLoaded || page > 1) && !isRefreshing && (footer === 'idle' || footer === 'failed');

    // Each further page needs a look of its own: a short one may leave the end in view.
    useEffect(() => {
      if (!canLoad) return;
      const watch = footer === 'failed' ? onNextTry : onNear;
      return watch(nearEnd.current!, () => load());
    }, [canLoad, footer, page]);

    return (
      <div
        className={css.footer}
        data-horizontal={isHorizontal}
        data-loading={footer === 'loading'}
        data-failed={footer === 'failed'}
        style={{ backgroundColor }}
      >
        <i ref={nearEnd} className={css.nearEnd}>
          <i />
        </i>
        {footer === 'loading' && <BallPulseIndicator />}
      </div>
    );
  },
);

/** While the list moves, the page waits for it to rest, so that nothing makes it stutter; but not to its very end. */
function onNear(nearEnd: Element, run: () => void) {
  const atEnd = nearEnd.firstElementChild!;
  let isNear = false;
  const observer = new IntersectionObserver((entries) => {
    for (const { target, isIntersecting } of entries) {
      if (target === nearEnd) isNear = isIntersecting;
      else if (isIntersecting) return run();
    }
    if (isNear && isAtRest()) run();
  });
  observer.observe(nearEnd);
  observer.observe(atEnd);
  const stop = onRest(() => isNear && run());
  return () => {
    observer.disconnect();
    stop();
  };
}

/** After a failure it takes a new move of the user: away from the end and back, or a pull at the end. */
function onNextTry(element: HTMLElement, run: () => void) {
  let isNear = true;
  const observer = new IntersectionObserver((entries) => {
    const wasNear = isNear;
    isNear = entries.at(-1)!.isIntersecting;
    if (isNear && !wasNear) run();
  });
  observer.observe(element);

  const listening = new AbortController();
  const { signal } = listening;
  const list = element.parentElement!.parentElement!;
  const onMove = () => isNear && run();
  const onStart = () => list.addEventListener('touchmove', onMove, { signal, passive: true, once: true });
  list.addEventListener('touchstart', onStart, { signal, passive: true });

  // A wheel runs on for a while: what still turns since the failure is no new move.
  let lastTurn = performance.now();
  const onWheel = ({ timeStamp, deltaY }: WheelEvent) => {
    const isNew = timeStamp - lastTurn > 200;
    lastTurn = timeStamp;
    if (isNew && isNear && deltaY > 0) run();
  };
  list.addEventListener('wheel', onWheel, { signal, passive: true });
  return () => {
    observer.disconnect();
    listening.abort();
  };
}
