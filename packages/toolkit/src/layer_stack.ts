import { action, computed, observableShallow } from 'mobx';
import type { ReactNode } from 'react';
import { Layer, type LayerOptions } from './layer';

/** Told of every change after it has happened; `below` is the layer covered or uncovered by it. */
type LayerObserver = {
  didPush?(layer: Layer, below?: Layer): void;
  didPop?(layer: Layer, below?: Layer): void;
  didReplace?(layer: Layer, old?: Layer): void;
};

/** Everything that lies on the screen, oldest first. */
export class LayerStack {
  observer: LayerObserver = {};

  /** What is drawn: the open layers and those still on their way out. */
  @observableShallow accessor mounted: Layer[] = [];

  @computed get open(): Layer[] {
    return this.mounted.filter((layer) => layer.isOpen);
  }

  get top(): Layer | undefined {
    return this.open.at(-1);
  }

  show<Result = unknown>(render: () => ReactNode, options?: LayerOptions): Layer<Result> {
    const below = this.top;
    const layer = new Layer<Result>(render, this.close, options);
    this.mounted.push(layer as Layer);
    this.observer.didPush?.(layer as Layer, below);
    return layer;
  }

  /** Puts a new layer in the place of `old`, which stays painted until the new one has come in. */
  @action replace(old: Layer, render: () => ReactNode, options?: LayerOptions): Layer {
    const layer = new Layer(render, this.close, options);
    old.phase = 'replaced';
    this.mounted.splice(this.mounted.indexOf(old) + 1, 0, layer);
    this.observer.didReplace?.(layer, old);
    old.close();
    return layer;
  }

  /** Closes the layers above `layer`, each reported by itself; only the top one is seen leaving. */
  @action closeAbove(layer: Layer) {
    const [top, ...hidden] = this.open.slice(this.open.indexOf(layer) + 1).reverse();
    top?.close();
    for (const one of hidden) {
      one.close();
      this.didLeave(one);
    }
  }

  /** What can be used: the top one, and what those above leave free. */
  @computed get usable(): Layer[] {
    return this.open.slice(this.open.findLastIndex(({ isModal }) => isModal));
  }

  /**
   * What the back key does, and a page's own back button: ask the guards of the layer, then close it. False when
   * it is the last one. A sheet that leaves the page's button free goes before the page.
   */
  async back(wanted = this.top): Promise<boolean> {
    const layer = wanted && this.usable.includes(wanted) ? this.top : wanted;
    for (const mayLeave of layer?.guards.toReversed() ?? []) if (!(await mayLeave())) return true;
    if (layer === this.open[0]) return false;
    layer?.close();
    return true;
  }

  /** Whether a layer is wholly hidden by a page above it, so that it need not be drawn. */
  isCovered(layer: Layer) {
    const above = this.mounted.slice(this.mounted.indexOf(layer) + 1);
    return above.some((one) => one.isOpaque && one.phase === 'shown');
  }

  /** The view tells that a layer's way in has ended. */
  @action didEnter(layer: Layer) {
    if (layer.phase === 'entering') layer.phase = 'shown';
    this.dropReplaced(layer);
  }

  /** The view tells that a layer's way out has ended. */
  @action didLeave(layer: Layer) {
    this.dropReplaced(layer);
    this.mounted = this.mounted.filter((one) => one !== layer);
  }

  private dropReplaced(successor: Layer) {
    const position = this.mounted.indexOf(successor);
    this.mounted = this.mounted.filter((one, i) => i > position || one.phase !== 'replaced');
  }

  private readonly close = (layer: Pick<Layer, 'id'>) => {
    const { open, top } = this;
    const closing = open.find((one) => one.id === layer.id);
    if (!closing) return;
    closing.phase = 'leaving';
    // One that lay beneath others uncovers nothing.
    this.observer.didPop?.(closing, closing === top ? open.at(-2) : undefined);
  };
}
