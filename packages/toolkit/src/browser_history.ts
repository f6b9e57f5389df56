import { clock } from '@atrio/basics';
import { reaction } from 'mobx';
import type { LayerStack } from './layer_stack';

/**
 * Gives every layer an entry in the browser's history, so that the back key and the back gesture
 * close the top layer. Layers come and go by themselves too; the history follows them.
 */
export class BrowserHistory {
  /** Tells our entries from older ones below them, such as those from before a reload. */
  private run = 0;
  /** The current entry's number; the one on which the app was opened is 0. */
  private depth = 0;
  /** Why the history moves: its event doesn't say whether it was the back key. */
  private moving: 'along' | 'out' | undefined;
  /** This tab began with the app: no page was open before. */
  private readonly isFirst = history.length === 1;

  constructor(private readonly layers: LayerStack) {
    this.begin();
    addEventListener('popstate', ({ state, hasUAVisualTransition }) =>
      this.didMove(state?.run === this.run ? state.depth : -1, hasUAVisualTransition),
    );
    reaction(() => layers.open.length, this.follow, { delay: 1 });
    // Many a back key passes over entries that were made before anybody touched the page.
    addEventListener('click', this.begin, { capture: true, once: true });
  }

  /** Goes to the page that was open before the app. Without one, the tab closes, or stays if the browser wants it so. */
  leave = () => {
    if (this.isFirst) close();
    this.moving = 'out';
    history.back();
    // No event tells that there was nowhere to go.
    clock.after(1000, () => {
      this.moving = undefined;
    });
  };

  private readonly begin = () => {
    this.run = performance.timeOrigin + performance.now();
    this.depth = 0;
    history.replaceState({ run: this.run, depth: 0 }, '');
    this.follow();
  };

  private readonly follow = () => {
    if (this.moving) return;
    const wanted = this.layers.open.length;
    while (this.depth < wanted) history.pushState({ run: this.run, depth: ++this.depth }, '');
    if (this.depth > wanted) {
      this.moving = 'along';
      this.go(wanted - this.depth);
    }
  };

  /** Where the browser can tell them apart, steps taken inside an embedded web page don't count. */
  private go(steps: number) {
    const { navigation } = globalThis as Partial<typeof globalThis>;
    if (!navigation?.currentEntry) return history.go(steps);
    const { committed, finished } = navigation.traverseTo(
      navigation.entries()[navigation.currentEntry.index + steps].key,
    );
    finished?.catch(() => undefined);
    // Broken off by another step, which then is the back key's.
    committed?.catch(() => {
      this.moving = undefined;
    });
  }

  /** A browser that has moved the page aside itself, as under a swipe, wants to see it gone. */
  private async didMove(depth: number, hasMovedAside: boolean) {
    const isBackKey = !this.moving && depth < this.depth;
    this.depth = depth;
    if (this.moving === 'out') return history.back();
    this.moving = undefined;
    const { top } = this.layers;
    if (isBackKey && !(await this.layers.back())) return this.leave();
    if (isBackKey && hasMovedAside && top && !top.isOpen) this.layers.didLeave(top);
    this.follow();
  }
}
