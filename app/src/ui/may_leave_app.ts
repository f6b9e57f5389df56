import { clock } from '@atrio/basics';
import { ToastManager } from '@atrio/toolkit';

/** Two presses within so many milliseconds leave the app. */
const exitWithin = 2000;
let lastPress = Number.NEGATIVE_INFINITY;

/** For pages below which there is nothing: the back key leaves the app there, and the first press only warns. */
export function mayLeaveApp(): boolean {
  const now = clock.now();
  const isSecond = now - lastPress <= exitWithin;
  lastPress = now;
  if (!isSecond) ToastManager.show('再按一次退出程序');
  return isSecond;
}
