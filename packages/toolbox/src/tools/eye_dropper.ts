import { clock } from '@atrio/basics';
import { logD, logE } from '@atrio/log_wrapper';
import { clipboard } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { computed, observable, observableRef } from 'mobx';
import { pagePicture } from './page_picture';
import { type Argb, colorText, gridCentre, pixelColors, type ReadoutMode } from './picked_color';

const modes: ReadoutMode[] = ['hex', 'decimal', 'percent'];
/** Within it a second tap makes a double tap. */
const tapPause = 300;

/** Reads the colours of the app's page under the finger. */
export class EyeDropper {
  @observable accessor isPressed = false;
  @observable accessor isDrawing = false;
  @observableRef accessor position: { x: number; y: number } | undefined;
  @observable accessor isCardAtBottom = true;
  @observable accessor mode: ReadoutMode = 'hex';
  @observableRef private accessor picture: ImageData | undefined;
  /** Calls off what a single tap is about to do. */
  private pendingCopy: (() => void) | undefined;

  /** Draws the page at once, so that the first press has a picture. */
  constructor(private readonly page = document.getElementById('app')!) {
    void this.draw();
  }

  /** The pixels in the magnifier, row by row. */
  @computed get gridColors(): Argb[] {
    const { picture, position } = this;
    return picture && position ? pixelColors(picture, position.x, position.y) : [];
  }

  get pickedColor(): Argb {
    return this.gridColors[gridCentre] ?? [255, 255, 255, 255];
  }

  /** The page is drawn anew for each press; until that is done, the last picture serves. */
  press = (x: number, y: number): void => {
    this.isPressed = true;
    this.move(x, y);
    void this.draw();
  };

  move = (x: number, y: number): void => {
    if (!this.isPressed) return;
    const { left, top, height } = this.page.getBoundingClientRect();
    this.position = { x: x - left, y: y - top };
    // The card gets out of the finger's way.
    if (y - top < 0.2 * height) this.isCardAtBottom = true;
    else if (y - top > 0.8 * height) this.isCardAtBottom = false;
  };

  lift = (): void => {
    this.isPressed = false;
  };

  /** One tap on the card copies the colour, two write it in another way. */
  onCardTap = (): void => {
    const isSecond = this.pendingCopy !== undefined;
    this.pendingCopy?.();
    this.pendingCopy = isSecond ? undefined : clock.after(tapPause, this.copy);
    if (isSecond) this.mode = modes[(modes.indexOf(this.mode) + 1) % modes.length];
  };

  private readonly copy = async () => {
    this.pendingCopy = undefined;
    logD(colorText(this.pickedColor, 'hex'));
    const isCopied = await clipboard.write(colorText(this.pickedColor, this.mode));
    ToastManager.show(isCopied ? '复制成功' : '复制失败');
  };

  private async draw() {
    if (this.isDrawing) return;
    this.isDrawing = true;
    try {
      this.picture = await pagePicture(this.page);
    } catch (error) {
      logE(error);
      ToastManager.show('页面无法读取');
    } finally {
      this.isDrawing = false;
    }
  }
}
