import { reaction } from 'mobx';
import type { LayerStack } from './layer_stack';

/**
 * Gives every layer an entry in the browser's history, so that the back key and the back gesture
 * close the top layer. Layers come and go by themselves too; the history follows them.
 */
export class BrowserHistory {
  private depth: number = history.state?.depth ?? 0;
  /** While the history moves on our own wish its event is not the user's. */
  private isMoving = false;

  constructor(
    private readonly layers: LayerStack,
    /** Called when the user goes back from the last layer. */
    private readonly leave: () => void,
  ) {
    addEventListener('popstate', this.didMove);
    reaction(() => layers.open.length, this.follow, { delay: 1, fireImmediately: true });
  }

  private readonly follow = () => {
    if (this.isMoving) return;
    const wanted = this.layers.open.length;
    while (this.depth < wanted) history.pushState({ depth: ++this.depth }, '');
    if (this.depth > wanted) {
      this.isMoving = true;
      history.go(wanted - this.depth);
    }
  };

  private readonly didMove = async (event: PopStateEvent) => {
    const depth: number = event.state?.depth ?? 0;
    const isBackKey = !this.isMoving && depth < this.depth;
    this.isMoving = false;
    this.depth = depth;
    if (isBackKey && !(await this.layers.back())) return this.leave();
    this.follow();
  };
}
