import { clock } from '@atrio/basics';
import { swallowTap } from '../buttons/use_long_press';
import {
  atRest,
  freedom,
  glide,
  type Point,
  pinch,
  scaleAfterDoubleTap,
  settle,
  slideAway,
  type Zoom,
  zoomAround,
} from './picture_zoom';

export type PictureGestureHandlers = {
  maxScale: number;
  onTap?: () => void;
  onLongPress?: () => void;
  /** While the picture is dragged away: how much is left of the black behind it. */
  onSlide?: (opacity: number) => void;
  /** Dragged far enough; none, and the picture can't be dragged away. */
  onClose?: () => void;
  /** Dragged further sideways than so many pixels, the picture never closes. */
  maxSideways?: number;
  /** Milliseconds in which a picture that was not dragged far enough comes back. */
  returnDuration?: number;
};

/** Pixels within which a finger counts as resting. */
const tremble = 8;
const doubleTapTime = 300;
const longPressTime = 500;

/**
 * Zooms, pans and drags away one picture. The browser itself turns the pages around it: `touch-action`
 * leaves it the sideways moves of a picture that isn't zoomed, or whose edge has been reached, and those up
 * and down when they close nothing. So each touch moves one thing only.
 */
export class PictureGestures {
  private zoom = atRest;
  private readonly fingers = new Map<number, Point>();
  /** Where the fingers and the picture were when this move began. */
  private start = { fingers: [] as Point[], zoom: atRest };
  private hasMoved = false;
  private closes = false;
  private speed: Point = { x: 0, y: 0 };
  private lastMove = 0;
  private lastTap?: Point & { forget: () => void };
  private stopPress = () => {};
  private readonly listening = new AbortController();

  constructor(
    private readonly page: HTMLElement,
    private readonly picture: HTMLElement,
    private readonly handlers: () => PictureGestureHandlers,
  ) {
    const options = { signal: this.listening.signal };
    page.addEventListener('pointerdown', this.press, options);
    page.addEventListener('pointermove', this.move, options);
    page.addEventListener('pointerup', this.lift, options);
    page.addEventListener('pointercancel', this.cancel, options);
    page.addEventListener('contextmenu', this.keepOwnMenu, options);
    this.reset();
  }

  dispose() {
    this.listening.abort();
    this.stopPress();
    this.lastTap?.forget();
  }

  /** As it is when its page is opened. */
  reset() {
    this.show(atRest);
  }

  private readonly press = (event: PointerEvent) => {
    if (event.button) return;
    if (!this.fingers.size) {
      this.hasMoved = false;
      this.stopPress = clock.after(longPressTime, this.longPress);
    } else {
      this.stopPress();
      this.hasMoved = true;
    }
    this.fingers.set(event.pointerId, this.pointOf(event));
    this.show(this.zoomNow()); // a picture on its way is caught
    this.begin();
  };

  private readonly move = (event: PointerEvent) => {
    const before = this.fingers.get(event.pointerId);
    if (!before) return;
    const now = this.pointOf(event);
    this.fingers.set(event.pointerId, now);
    const [from] = this.start.fingers;
    const drag = { x: now.x - from!.x, y: now.y - from!.y };
    if (!this.hasMoved) {
      if (Math.hypot(drag.x, drag.y) < tremble) return;
      this.hasMoved = true;
      this.stopPress();
      this.page.setPointerCapture(event.pointerId); // a mouse may leave the page
    }
    const time = Math.max(1, event.timeStamp - this.lastMove) / 1000;
    this.lastMove = event.timeStamp;
    this.speed = { x: (now.x - before.x) / time, y: (now.y - before.y) / time };
    if (this.fingers.size > 1) this.pinch();
    else if (this.start.zoom.scale > 1) this.pan(drag);
    else this.slide(drag);
  };

  private readonly lift = (event: PointerEvent) => {
    if (!this.fingers.delete(event.pointerId)) return;
    this.stopPress();
    if (this.fingers.size) return this.begin(); // the other finger goes on by itself
    if (!this.hasMoved) return this.tap(event);
    if (this.closes) return this.handlers().onClose?.();
    if (this.zoom.scale <= 1) return this.returnToPlace();
    const hasRested = event.timeStamp - this.lastMove > 50;
    this.settle(hasRested ? this.zoom : glide(this.zoom, this.speed), 300);
  };

  /** The browser has taken the touch to turn the page. */
  private readonly cancel = ({ pointerId }: PointerEvent) => {
    this.fingers.delete(pointerId);
    this.stopPress();
    this.hasMoved = true;
    if (!this.fingers.size) this.settle(this.zoom, 300);
  };

  private begin() {
    this.start = { fingers: [...this.fingers.values()], zoom: this.zoom };
    this.speed = { x: 0, y: 0 };
    this.closes = false;
  }

  private pinch() {
    const [a, b] = this.fingers.values();
    const [c, d] = this.start.fingers;
    this.show(pinch(this.start.zoom, [c!, d!], [a!, b!], this.handlers().maxScale));
  }

  private pan(drag: Point) {
    const { x, y, scale } = this.start.zoom;
    this.settle({ scale, x: x + drag.x, y: y + drag.y }, 0);
  }

  private slide(drag: Point) {
    const { onClose, onSlide, maxSideways } = this.handlers();
    if (!onClose) return;
    const { zoom, opacity, closes } = slideAway(drag, this.pageSize, maxSideways);
    this.closes = closes;
    this.show(zoom);
    onSlide?.(opacity);
  }

  private returnToPlace() {
    const { onSlide, returnDuration = 500 } = this.handlers();
    this.show(atRest, returnDuration, 'cubic-bezier(0.2, 0.8, 0.2, 1)');
    onSlide?.(1);
  }

  private tap(event: PointerEvent) {
    this.settle(this.zoom, 300);
    if ((event.target as Element).closest('button')) return;
    const { onTap, maxScale } = this.handlers();
    const point = this.pointOf(event);
    const first = this.lastTap;
    first?.forget();
    this.lastTap = undefined;
    if (first && Math.hypot(first.x - point.x, first.y - point.y) < 5 * tremble) {
      const scale = Math.min(maxScale, scaleAfterDoubleTap(this.zoom.scale));
      return this.settle(zoomAround(this.zoom, point, scale), 150, 'linear');
    }
    const forget = clock.after(doubleTapTime, () => {
      this.lastTap = undefined;
      onTap?.();
    });
    this.lastTap = { ...point, forget };
  }

  private readonly longPress = () => {
    this.hasMoved = true; // letting go is no tap any more
    const { onLongPress } = this.handlers();
    if (!onLongPress) return;
    swallowTap();
    onLongPress();
  };

  /** Browsers offer a menu for a picture that is held down, too. A mouse still gets theirs. */
  private readonly keepOwnMenu = (event: Event) => {
    if (this.fingers.size && this.handlers().onLongPress) event.preventDefault();
  };

  private settle(zoom: Zoom, duration: number, easing = 'ease-out') {
    this.show(settle(zoom, this.pictureSize, this.pageSize), duration, easing);
  }

  private show(zoom: Zoom, duration = 0, easing = 'linear') {
    this.zoom = zoom;
    const { style } = this.picture;
    style.transition = duration ? `transform ${duration}ms ${easing}` : 'none';
    style.transform = zoom === atRest ? '' : `translate(${zoom.x}px, ${zoom.y}px) scale(${zoom.scale})`;
    const isZoomed = zoom.scale > 1;
    this.page.toggleAttribute('data-zoomed', isZoomed);
    this.page.ontouchmove = isZoomed ? this.keepInward : null;
    this.page.style.touchAction = this.movesLeftToBrowser();
  }

  private movesLeftToBrowser() {
    if (this.zoom.scale <= 1) return this.handlers().onClose ? 'pan-x' : 'pan-x pan-y';
    const { x: edge } = freedom(this.pictureSize, this.pageSize, this.zoom.scale);
    return Math.abs(this.zoom.x) >= edge ? 'pan-x' : 'none';
  }

  /** From its edge a zoomed picture still goes back; few browsers know a `touch-action` for one way only. */
  private readonly keepInward = (event: TouchEvent) => {
    const way = this.pointOf(event.touches[0]!).x - this.start.fingers[0]!.x;
    if (event.touches.length > 1 || way * this.start.zoom.x < 0) event.preventDefault();
  };

  /** What is seen at this moment, also in the middle of an animation. */
  private zoomNow(): Zoom {
    const { a: scale, e: x, f: y } = new DOMMatrix(getComputedStyle(this.picture).transform);
    return scale === 1 && !x && !y ? atRest : { scale, x, y };
  }

  private get pageSize() {
    return { width: this.page.clientWidth, height: this.page.clientHeight };
  }

  private get pictureSize() {
    const image = this.picture.querySelector('img');
    return { width: image?.naturalWidth || 1, height: image?.naturalHeight || 1 };
  }

  private pointOf({ clientX, clientY }: PointerEvent | Touch): Point {
    const { left, top, width, height } = this.page.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  }
}
