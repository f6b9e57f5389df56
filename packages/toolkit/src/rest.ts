// Whether anything scrolls. What can wait is done in between, so that no scroll stutters.
import { clock } from '@atrio/basics';

/** Without a movement for so many milliseconds everything rests, should the browser not say so before. */
const restTime = 120;

const tasks = new Set<() => void>();
let lastMove = 0;
let isMoving = false;
let timer: ReturnType<typeof setTimeout>;

/** Nothing scrolls, and no finger has just come down that may be about to. */
export const isAtRest = () => !isMoving;

/** Runs the task each time that everything has come to rest, until the answer is called. */
export function onRest(task: () => void): () => void {
  tasks.add(task);
  return () => void tasks.delete(task);
}

/** Settles once everything rests, at the latest after so many milliseconds. */
export async function rested(patience: number): Promise<void> {
  if (!isMoving) return;
  let stop = () => {};
  const rest = new Promise<void>((resolve) => {
    stop = onRest(resolve);
  });
  await Promise.race([rest, clock.wait(patience)]);
  stop();
}

const options = { capture: true, passive: true };
globalThis.document?.addEventListener('touchstart', move, options);
globalThis.document?.addEventListener('scroll', move, options);
globalThis.document?.addEventListener('scrollend', rest, options);

/** Runs in every frame of a scroll, so it doesn't start a timer each time. */
function move() {
  lastMove = performance.now();
  if (isMoving) return;
  isMoving = true;
  timer = setTimeout(look, restTime);
}

function look() {
  const still = performance.now() - lastMove;
  if (still < restTime) timer = setTimeout(look, restTime - still);
  else rest();
}

function rest() {
  clearTimeout(timer);
  isMoving = false;
  for (const task of [...tasks]) task();
}
