import { clamp } from '@atrio/basics';
import { observable } from 'mobx';
import { FirebaseEvent } from '../../statistics/firebase_event';

/** The app bar is there after so many pixels. */
const barWay = 250;
/** The way back to the top isn't offered before it is this long. */
const longWay = 500;
/** Counted once for each way of this length, up or down. */
const countedWay = 2000;

/** How an article is scrolled, and what follows from it. */
export class ArticleScroll {
  /** How much of the app bar is there: from 0 to 1. */
  @observable accessor barOpacity = 0;
  /** The reader goes back up, and has a long way to go. */
  @observable accessor showBackTop = false;
  @observable accessor hasScrolled = false;
  offset: number;
  private lastCountedOffset = 0;

  constructor(
    /** Where the article is opened. */
    readonly start: number,
  ) {
    this.offset = start;
  }

  readonly moveTo = (offset: number): void => {
    if (offset === this.offset) return;
    this.showBackTop = offset < this.offset && offset >= longWay;
    this.offset = offset;
    this.hasScrolled = true;
    if (Math.abs(offset - this.lastCountedOffset) < countedWay) return;
    this.lastCountedOffset = offset;
    FirebaseEvent.add('WX_HDCS');
  };

  /** For an article whose bar comes with the way itself. */
  followWay(): void {
    this.barOpacity = clamp(this.offset / barWay, 0, 1);
  }
}
