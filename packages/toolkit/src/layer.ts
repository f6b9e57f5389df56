import { observable } from 'mobx';
import type { ReactNode } from 'react';
import type { PageTransitionType } from './transitions';

type LayerKind = 'page' | 'dialog' | 'sheet';

export type LayerOptions = {
  kind?: LayerKind;
  /** Pages are named after their component; dialogs and sheets usually have no name. */
  name?: string;
  arguments?: Record<string, unknown>;
  transition?: PageTransitionType;
  /** A see-through page leaves what lies below it painted. */
  isOpaque?: boolean;
  /** A tap beside a dialog or sheet closes it. */
  isDismissible?: boolean;
  /** What lies between a dialog or sheet and the page below it. */
  barrierColor?: string;
  /** False: what a sheet doesn't cover of the page below can be used meanwhile. */
  isModal?: boolean;
  /** For a dialog or sheet without a heading. */
  title?: string;
};

/** Asked when the user goes back; false keeps the layer open. */
export type BackGuard = () => boolean | Promise<boolean>;

let lastId = 0;

/**
 * One thing lying on the screen: a page, a dialog, a sheet or the loading overlay.
 * Whoever opens a layer closes that very layer, never "whatever is on top".
 */
export class Layer<Result = unknown> {
  readonly id = ++lastId;
  readonly kind: LayerKind;
  readonly name?: string;
  readonly arguments: Record<string, unknown>;
  readonly transition: PageTransitionType;
  readonly isOpaque: boolean;
  readonly isDismissible: boolean;
  readonly barrierColor: string;
  readonly isModal: boolean;
  /** Settles when the layer closes, with what it was closed with. */
  readonly closed: Promise<Result | undefined>;
  /** Guards of what is on this layer; the newest is asked first, and any of them can keep it open. */
  readonly guards: BackGuard[] = [];

  /**
   * `entering` until its way in has ended; `leaving` from its closing to the end of the way out;
   * `replaced` while its successor comes in over it.
   */
  @observable accessor phase: 'entering' | 'shown' | 'leaving' | 'replaced' = 'entering';

  /**
   * What it is called: a page by its `PageTitle`, others by their first heading; without one, a sheet by what opened
   * it, and a dialog by its picture.
   */
  @observable accessor title: string;

  private settle!: (result?: Result) => void;

  constructor(
    readonly render: () => ReactNode,
    private readonly closeLayer: (layer: Layer<Result>) => void,
    options: LayerOptions = {},
  ) {
    this.kind = options.kind ?? 'page';
    this.name = options.name;
    this.arguments = options.arguments ?? {};
    this.transition = options.transition ?? 'none';
    this.isOpaque = options.isOpaque ?? (this.kind === 'page' && this.transition !== 'none');
    this.isDismissible = options.isDismissible ?? true;
    this.barrierColor = options.barrierColor ?? 'rgb(0 0 0 / 54%)';
    this.isModal = options.isModal ?? true;
    this.title = options.title ?? '';
    this.closed = new Promise((resolve) => {
      this.settle = resolve;
    });
  }

  get isOpen() {
    return this.phase === 'entering' || this.phase === 'shown';
  }

  /** Closes this layer wherever it lies; closing it twice does nothing. */
  close = (result?: Result) => {
    this.closeLayer(this);
    this.settle(result);
  };
}
