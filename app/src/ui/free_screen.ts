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
export async function whenPageIsFree<Result>(
  { layer, signal }: PageScope,
  show: () => Result,
): Promise<Awaited<Result> | undefined> {
  const isInFront = () => signal.aborted || layers.top === layer;
  while (!(await whenScreenIsFree(isInFront))) await when(isInFront);
  return signal.aborted ? undefined : await show();
}

/**
 * Settles once the page in front has stayed there for so many milliseconds on end: who comes back to it, from its
 * pictures for example, isn't met by what the time has run out for meanwhile.
 */
export async function afterStay(milliseconds: number): Promise<void> {
  const front = () => layers.open.findLast(({ kind }) => kind === 'page');
  const page = front();
  while (page?.isOpen) {
    const leaving = when(() => front() !== page);
    const hasStayed = clock.wait(milliseconds).then(() => true);
    if (await Promise.race([hasStayed, leaving.then(() => false)])) return leaving.cancel();
    await when(() => front() === page || !page.isOpen);
  }
}

function isFree() {
  if (keyboard.isOpen) return false;
  const { top } = layers;
  if (top?.name === 'TabPage') return !currentTab.coachMark;
  return !top || top.kind === 'page';
}
