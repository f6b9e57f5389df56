import { afterFrame } from '@atrio/toolkit';
import { observable } from 'mobx';
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { scrollerOf } from './follow_scroll';
import { glide } from './glide';

type SectionList = {
  scroller: HTMLElement;
  /** How far the list is to be scrolled for a section to stand at the top. */
  topOf: (section: number) => number;
};

/** Which section of a list stands at the top, for the tabs or the directory that lead to it. */
export class Sections {
  @observable accessor index = 0;
  private list?: SectionList;
  private way?: AbortController;
  /** The section that was passed last; `index` follows it. */
  private passed = 0;
  private stopFollowing = () => {};

  /**
   * Takes the list there, in a short time from anywhere, and stays as long as the list is growing; a finger stops it.
   */
  readonly glideTo = (index: number, isGrowing = () => false): void => {
    this.stop();
    this.stopFollowing();
    this.index = index;
    this.passed = index;
    if (!this.list) return;
    const way = new AbortController();
    this.way = way;
    const { scroller, topOf } = this.list;
    void glide(scroller, topOf(index), way.signal).then(() => {
      if (this.way !== way) return;
      if (isGrowing()) this.hold(index, isGrowing, way.signal);
      else this.way = undefined;
    });
  };

  /**
   * The list shows this section; what it passes on its way to another isn't meant. Those who show it draw between
   * two frames: one that scrolls has no time left for that.
   */
  readonly pass = (index: number): void => {
    const section = Math.max(index, 0);
    if (this.way || section === this.passed) return;
    this.passed = section;
    this.stopFollowing();
    this.stopFollowing = afterFrame(() => {
      this.index = this.passed;
    });
  };

  attach(list: SectionList): () => void {
    this.list = list;
    const listening = new AbortController();
    const options = { signal: listening.signal, passive: true };
    for (const touch of ['touchstart', 'wheel']) list.scroller.addEventListener(touch, this.stop, options);
    return () => {
      listening.abort();
      this.stop();
      this.stopFollowing();
      this.passed = this.index;
      this.list = undefined;
    };
  }

  private hold(index: number, isGrowing: () => boolean, signal: AbortSignal): void {
    const { scroller, topOf } = this.list!;
    const growth = new ResizeObserver(() => {
      scroller.scrollTop = topOf(index);
      if (!isGrowing()) this.stop();
    });
    for (const content of scroller.children) growth.observe(content);
    signal.addEventListener('abort', () => growth.disconnect());
  }

  private readonly stop = () => {
    this.way?.abort();
    this.way = undefined;
  };
}

/**
 * For the element whose children are the sections. Their `scroll-margin-top` is the room of a bar that stays above
 * them.
 */
export function useSections<E extends HTMLElement = HTMLDivElement>(sections: Sections): RefObject<E | null> {
  const root = useRef<E>(null);
  useLayoutEffect(() => {
    const scroller = scrollerOf(root.current!);
    /** How far a section is below the place where it is on top. */
    const below = (section: Element) =>
      section.getBoundingClientRect().top -
      scroller.getBoundingClientRect().top -
      Number.parseFloat(getComputedStyle(section).scrollMarginTop);
    const follow = () =>
      sections.pass(Array.from(root.current!.children).findLastIndex((section) => below(section) <= 1));
    const detach = sections.attach({
      scroller,
      topOf: (index) => scroller.scrollTop + below(root.current!.children[index]),
    });
    const options = { passive: true, capture: true }; // measures before others draw anew
    scroller.addEventListener('scroll', follow, options);
    return () => {
      scroller.removeEventListener('scroll', follow, options);
      detach();
    };
  }, [sections]);
  return root;
}
