import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { BallPulseFooter, type PagedList } from './ball_pulse_footer';
import { BallPulseIndicator } from './ball_pulse_indicator';
import { Floats } from './floats';
import { HasFooter } from './list_view';
import { pullToRefresh } from './pull_to_refresh';
import css from './wrapper_easy_refresh.module.css';

type WrapperEasyRefreshProps = {
  /** The list shown here: pulling down refreshes it, its end loads the next page. */
  list?: PagedList;
  /** Stands in for the list's own refresh; `false`: the list can't be pulled. */
  onRefresh?: (() => Promise<unknown>) | false;
  /** Stands in for the list's own next page; `false`: nothing is loaded at the end. */
  onLoad?: (() => unknown) | false;
  footerColor?: string;
  /** Buttons over the list. */
  floats?: ReactNode;
  className?: string;
  /** The element that scrolls. */
  ref?: RefObject<HTMLDivElement | null>;
  children: ReactNode;
};

/** Scrolls what it holds, refreshes it when pulled down at its top, and loads more at its end. */
export function WrapperEasyRefresh({
  list,
  onRefresh = list && (() => list.refresh()),
  onLoad,
  footerColor,
  floats,
  className = '',
  ref,
  children,
}: WrapperEasyRefreshProps) {
  const ownRef = useRef<HTMLDivElement>(null);
  const scroller = ref ?? ownRef;
  const header = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const canRefresh = Boolean(onRefresh);
  const refresh = useEffectEvent(async () => {
    if (onRefresh) await onRefresh();
  });

  useEffect(() => {
    if (!canRefresh) return;
    const place = (offset: number, isLetGo: boolean) => {
      content.current!.classList.toggle(css.letGo, isLetGo);
      content.current!.style.transform = offset ? `translateY(${offset}px)` : '';
      header.current!.toggleAttribute('data-open', offset > 0);
      if (offset) header.current!.style.transform = `translateY(${offset / 2}px)`; // else it fades where it is
    };
    return pullToRefresh(scroller.current!, place, () => refresh());
  }, [canRefresh, scroller]);

  return (
    <div ref={scroller} className={`${css.scroller} ${className}`}>
      {floats && <Floats>{floats}</Floats>}
      <div ref={header} className={css.header}>
        <BallPulseIndicator />
      </div>
      <div ref={content} className={css.content}>
        <HasFooter value={list !== undefined}>{children}</HasFooter>
        {list && onLoad !== false && (
          <BallPulseFooter list={list} onLoad={onLoad} backgroundColor={footerColor} />
        )}
      </div>
    </div>
  );
}
