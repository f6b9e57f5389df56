import { clock } from '@atrio/basics';
import { keyboard, layers, type PageScope } from '@atrio/toolkit';
import { when } from 'mobx';
import { currentTab } from './current_tab';

/** Between one thing that lay over the page and the next. */
const pause = 300;

/**
 * For whatever speaks up without having been asked: runs `show` once nothing else lies over the page, neither a
 * dialog nor a coach mark, and nobody is typing.
 */
export async function whenScreenIsFree<Result>(show: () => Result): Promise<Awaited<Result>> {
  while (!isFree()) {
    await when(isFree);
    // One dialog may lead to the next.
    await clock.wait(pause);
  }
  return await show();
}

/** The same for what belongs to one page: it shows over no other, nor after that page has been closed. */
export async function whenPageIsFree({ layer, signal }: PageScope, show: () => unknown): Promise<void> {
  const isInFront = () => signal.aborted || layers.top === layer;
  while (!(await whenScreenIsFree(isInFront))) await when(isInFront);
  if (!signal.aborted) await show();
}

function isFree() {
  if (keyboard.isOpen) return false;
  const { top } = layers;
  if (top?.name === 'TabPage') return !currentTab.coachMark;
  return !top || top.kind === 'page';
}
