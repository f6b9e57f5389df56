import { isAtRest, onRest } from '@atrio/toolkit';

type Draw = (isDrawn: boolean) => void;

/** Shares of the list's height: what is so near is drawn at once, and what is less far when nothing moves. */
const margins = { now: '60%', ahead: '300%' };

/**
 * Says which groups of a long chat are to be drawn. To draw one takes longer than a frame of a scroll: it is done
 * ahead, one after the other, while the chat rests.
 */
export class NearGroups {
  private readonly groups = new Map<Element, Draw>();
  private observers: readonly IntersectionObserver[] = [];
  /** What the next rest has to do. */
  private readonly waiting = new Map<Element, boolean>();
  private timer = 0;

  /** Comes before the first group asks to be followed. The answer ends it. */
  begin(scroller: Element): () => void {
    const watch = (margin: string, act: (group: Element, isNear: boolean) => void) =>
      new IntersectionObserver(
        (entries) => {
          for (const { target, isIntersecting } of entries) act(target, isIntersecting);
        },
        { root: scroller, rootMargin: `${margin} 0px` },
      );
    this.observers = [
      watch(margins.now, (group, isNear) => {
        if (isNear) this.draw(group, true);
      }),
      watch(margins.ahead, (group, isNear) => {
        this.waiting.set(group, isNear);
        this.drawAhead();
      }),
    ];
    const stopResting = onRest(() => this.drawAhead());
    return () => {
      clearTimeout(this.timer);
      stopResting();
      for (const observer of this.observers) observer.disconnect();
    };
  }

  follow(group: Element, draw: Draw): () => void {
    this.groups.set(group, draw);
    for (const observer of this.observers) observer.observe(group);
    return () => {
      for (const observer of this.observers) observer.unobserve(group);
      this.groups.delete(group);
      this.waiting.delete(group);
    };
  }

  private drawAhead(): void {
    clearTimeout(this.timer);
    this.timer = window.setTimeout(() => {
      const [next] = this.waiting;
      if (!next || !isAtRest()) return;
      this.draw(...next);
      this.drawAhead();
    });
  }

  private draw(group: Element, isDrawn: boolean): void {
    this.waiting.delete(group);
    this.groups.get(group)?.(isDrawn);
  }
}
