import { clock } from '@atrio/basics';

/** Runs the task after `ms`, or as soon as there is a line again; the answer calls it off. */
export function tryLater(ms: number, task: () => void): () => void {
  const end = () => {
    stopTimer();
    removeEventListener('online', run);
  };
  const run = () => {
    end();
    task();
  };
  const stopTimer = clock.after(ms, run);
  addEventListener('online', run);
  return end;
}
