import { isAtRest, onRest } from '@atrio/toolkit';
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { scrollerOf } from './follow_scroll';
import type { Range } from './waterfall_layout';

/** Drawn beyond the screen, in screens: at least so much while the list moves, and so much once it rests. */
const moving = 0.5;
const resting = 2;
/** Of a new list, whose place on the screen isn't known yet. */
const atFirst = 0.1;
/** Pixels by which the range grows at a time: a card or two. */
const step = 200;
/** A list that is new, or has grown, gets so many milliseconds to show its pictures first. */
const patience = 500;

/**
 * The part of a list to draw. To draw a card takes longer than a frame of a scroll: it is done ahead, while the
 * list rests, and during a scroll only for what is about to come into view.
 */
export function useNearRange(root: RefObject<HTMLElement | null>, length: number): Range {
  const [range, setRange] = useState<Range>(() => ({ from: -1, to: innerHeight * atFirst }));
  const follower = useRef<RangeFollower>(undefined);
  const first = useRef(range);

  useLayoutEffect(() => {
    const own = new RangeFollower(root.current!, first.current, setRange);
    follower.current = own;
    own.follow(0); // the first frame shows the screen; what lies beyond it comes after that
    return () => own.end();
  }, [root]);

  useEffect(() => {
    if (!length) return;
    const timer = setTimeout(() => follower.current?.drawAhead(), patience);
    return () => clearTimeout(timer);
  }, [length]);

  return range;
}

class RangeFollower {
  private timer = 0;
  private scroller?: HTMLElement;
  /** There may be something to draw ahead. */
  private isBehind = false;
  private readonly stopResting = onRest(() => this.isBehind && this.drawAhead());
  private readonly listening = new AbortController();
  private readonly appearance = new IntersectionObserver(() => {
    this.follow();
    if (this.isBehind) this.drawAhead();
  });

  constructor(
    private readonly list: HTMLElement,
    private range: Range,
    private readonly draw: (range: Range) => void,
  ) {
    const { signal } = this.listening;
    const onScroll = ({ target }: Event) => {
      if (!(target as Node).contains(list)) return;
      this.isBehind = true;
      this.follow();
    };
    document.addEventListener('scroll', onScroll, { capture: true, passive: true, signal });
    const onResize = () => {
      this.follow();
      this.drawAhead();
    };
    addEventListener('resize', onResize, { signal });
    this.appearance.observe(list); // also without a scroll, when what is above shrinks
  }

  end(): void {
    clearTimeout(this.timer);
    this.stopResting();
    this.listening.abort();
    this.appearance.disconnect();
  }

  /** Adds what is about to come into view. */
  follow(more = moving): void {
    if (!this.canMeasure) return;
    const { from, to } = this.near(more);
    const { range } = this;
    if (from >= range.from && to <= range.to) return;
    const isElsewhere = from > range.to || to < range.from;
    const ahead = more && step;
    this.change(
      isElsewhere ? { from, to } : { from: Math.min(range.from, from), to: Math.max(range.to, to + ahead) },
    );
  }

  /** One step at a time, as long as nothing moves. What is drawn ahead also loads its pictures ahead. */
  drawAhead(): void {
    this.isBehind = true;
    clearTimeout(this.timer);
    this.timer = window.setTimeout(() => {
      if (!isAtRest() || !this.canMeasure) return;
      for (const picture of this.list.querySelectorAll<HTMLImageElement>('img[loading=lazy]'))
        picture.loading = 'eager';
      const { from, to } = this.near(resting);
      const { range } = this;
      const end = Math.min(to, this.list.offsetHeight);
      const next = {
        from: Math.max(from, range.to < end ? range.from : range.from - step),
        to: range.to < end ? Math.min(range.to + step, end) : Math.min(range.to, to),
      };
      if (next.from === range.from && next.to === range.to) {
        this.isBehind = false;
        return;
      }
      this.change(next);
      this.drawAhead();
    });
  }

  /** On a covered page the browser would have to lay out the whole list for it. */
  private get canMeasure(): boolean {
    return this.list.checkVisibility();
  }

  private change(range: Range): void {
    this.range = range;
    this.draw(range);
  }

  /** The screen with so many screens more on either side, in pixels from the top of the list. */
  private near(more: number): Range {
    this.scroller ??= scrollerOf(this.list);
    const { top } = this.list.getBoundingClientRect();
    const bottom = Math.min(innerHeight, this.scroller.getBoundingClientRect().bottom);
    return { from: Math.max(-1, -innerHeight * more - top), to: bottom - top + innerHeight * more };
  }
}
