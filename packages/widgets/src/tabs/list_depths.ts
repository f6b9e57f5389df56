import { scrollerOf } from '../list/follow_scroll';

/**
 * Lets several lists that lie side by side in one vertical scroller each keep their own depth. While the pages
 * move, the lists beside the open one are shifted to where they were left; at rest the scroller itself goes there.
 */
export class ListDepths {
  private readonly scroller: HTMLElement;
  private readonly depths = new Map<number, number>();
  private shifts: number[] = [];

  constructor(
    private readonly pager: HTMLElement,
    /** Stays in view above the lists. */
    private readonly bar: HTMLElement,
    private open: number,
  ) {
    this.scroller = scrollerOf(pager);
    this.markOpen();
  }

  private get pages() {
    return [...this.pager.children] as HTMLElement[];
  }

  /** What the bar leaves of the scroller's height: no list is shown lower, so that the bar can always stay up. */
  watchHeight(): () => void {
    const observer = new ResizeObserver(() => {
      this.pager.style.minHeight = `${this.scroller.clientHeight - this.barBottom}px`;
    });
    observer.observe(this.scroller);
    return () => observer.disconnect();
  }

  /** Before the pages move. While the header above the bar is in view, all lists begin at their start. */
  shiftOthers() {
    const now = this.scroller.scrollTop;
    const start = now + this.pager.getBoundingClientRect().top - this.top - this.barBottom;
    this.depths.set(this.open, now);
    this.shifts = this.pages.map((_, i) => {
      const depth = now < start || i === this.open ? now : Math.max(start, this.depths.get(i) ?? start);
      return now - depth;
    });
    for (const [i, page] of this.pages.entries()) page.style.translate = `0 ${this.shifts[i]}px`;
  }

  /** When the pages have come to rest: what is on the screen stays as it is. */
  settle(index: number) {
    const depth = this.scroller.scrollTop - (this.shifts[index] ?? 0);
    for (const page of this.pages) page.style.translate = '';
    this.shifts = [];
    if (index === this.open) return;
    this.open = index;
    this.markOpen();
    this.scroller.scrollTop = depth;
  }

  /** The open list alone gives the pager its height. */
  private markOpen() {
    for (const [i, page] of this.pages.entries()) page.toggleAttribute('data-open', i === this.open);
  }

  private get top() {
    return this.scroller.getBoundingClientRect().top;
  }

  /** Below the scroller's upper edge, once the bar has come to rest there. */
  private get barBottom() {
    return Number.parseFloat(getComputedStyle(this.bar).top) + this.bar.offsetHeight;
  }
}
