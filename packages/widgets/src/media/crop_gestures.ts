/*
 * Lets fingers or a wheel pan and zoom a picture behind a square, and cuts out what the square
 * shows as a JPEG. Presses, moves and lifts keep the map of fingers; each move is reckoned from
 * the state in `start`, not from the move before. Fingers and wheel alike end in `show`, which
 * holds the zoom within its bounds before it is kept and drawn, so `cut` can rely on it. The
 * picture must have loaded and the area have its width before an instance is made, since both are
 * divided by or measured at once.
 */
import { clamp } from '@atrio/basics';
import { atRest, type Point, pinch, type Zoom, zoomAround } from './picture_zoom';

const maxScale = 5;
/** No larger than this in pixels, whatever the camera gives. */
const longestSide = 1080;

/** Moves and zooms a picture behind a square as wide as its area, which it always fills. */
export class CropGestures {
  private zoom = atRest;
  private readonly fingers = new Map<number, Point>();
  /** Where the fingers and the picture were when this move began. */
  private start = { fingers: [] as Point[], zoom: atRest };
  private readonly listening = new AbortController();

  constructor(
    private readonly area: HTMLElement,
    private readonly picture: HTMLImageElement,
  ) {
    const options = { signal: this.listening.signal };
    area.addEventListener('pointerdown', this.press, options);
    area.addEventListener('pointermove', this.move, options);
    area.addEventListener('pointerup', this.lift, options);
    area.addEventListener('pointercancel', this.lift, options);
    area.addEventListener('wheel', this.turn, { passive: true, ...options });
    const { width, height } = this.size;
    Object.assign(picture.style, { width: `${width}px`, height: `${height}px` });
    this.show(atRest);
  }

  dispose() {
    this.listening.abort();
  }

  /** What the square shows. */
  async cut(): Promise<Blob> {
    const { naturalWidth, naturalHeight } = this.picture;
    const pixels = Math.min(naturalWidth, naturalHeight) / this.side; // to one on the screen
    // In the picture's own pixels. A picture of 3000 by 4000 behind a square of 300 has 10 to one
    // on the screen; at scale 2 the square shows 1500 of them. Moved 50 to the right, it is cut
    // from x = 750 - 250 = 500, and drawn at 1080.
    const side = (this.side * pixels) / this.zoom.scale;
    const offset = (length: number, moved: number) =>
      (length - side) / 2 - (moved * pixels) / this.zoom.scale;
    const length = Math.round(Math.min(side, longestSide));
    const canvas = new OffscreenCanvas(length, length);
    const pen = canvas.getContext('2d')!;
    // JPEG knows no transparency: without the white, clear parts would come out black.
    pen.fillStyle = '#fff';
    pen.fillRect(0, 0, length, length);
    const [x, y] = [offset(naturalWidth, this.zoom.x), offset(naturalHeight, this.zoom.y)];
    pen.drawImage(this.picture, x, y, side, side, 0, 0, length, length);
    return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  }

  private readonly press = (event: PointerEvent) => {
    this.area.setPointerCapture(event.pointerId);
    this.fingers.set(event.pointerId, this.pointOf(event));
    this.begin();
  };

  private readonly move = (event: PointerEvent) => {
    if (!this.fingers.has(event.pointerId)) return;
    this.fingers.set(event.pointerId, this.pointOf(event));
    // A map keeps its order when a value is replaced, so these are the same two fingers, in the
    // same order, as in `start`. A third one is held but moves nothing.
    const [a, b] = this.fingers.values();
    const { fingers, zoom } = this.start;
    const [from, other] = fingers;
    if (b) this.show(pinch(zoom, [from!, other!], [a!, b], maxScale));
    else this.show({ ...zoom, x: zoom.x + a!.x - from!.x, y: zoom.y + a!.y - from!.y });
  };

  private readonly lift = ({ pointerId }: PointerEvent) => {
    this.fingers.delete(pointerId);
    // The finger that stays starts afresh from the picture as it now is; measured from the old
    // start, it would make the picture jump.
    this.begin();
  };

  /** A mouse has no second finger. */
  private readonly turn = (event: WheelEvent) => {
    const scale = Math.min(maxScale, this.zoom.scale * 1.001 ** -event.deltaY);
    this.show(zoomAround(this.zoom, this.pointOf(event), scale));
  };

  private begin() {
    this.start = { fingers: [...this.fingers.values()], zoom: this.zoom };
  }

  private show(zoom: Zoom) {
    // Only the lower bound is kept here; the upper one is up to the callers. A picture of 400 by
    // 300 behind a square of 300 may move 50 sideways and 0 upright at scale 1, 250 and 150 at
    // scale 2.
    const scale = Math.max(1, zoom.scale);
    const { width, height } = this.size;
    const within = (moved: number, length: number) => {
      const room = (length * scale - this.side) / 2;
      return clamp(moved, -room, room);
    };
    this.zoom = { scale, x: within(zoom.x, width), y: within(zoom.y, height) };
    this.picture.style.transform = `translate(${this.zoom.x}px, ${this.zoom.y}px) scale(${scale})`;
  }

  private get side(): number {
    return this.area.clientWidth;
  }

  /** The unzoomed picture: its shorter side is as long as the square's. */
  private get size() {
    const { naturalWidth, naturalHeight } = this.picture;
    const scale = this.side / Math.min(naturalWidth, naturalHeight);
    return { width: naturalWidth * scale, height: naturalHeight * scale };
  }

  /**
   * Counted from the middle of the square, where an offset of 0 puts the middle of the picture.
   */
  private pointOf({ clientX, clientY }: MouseEvent): Point {
    const { left, top, width, height } = this.area.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  }
}
