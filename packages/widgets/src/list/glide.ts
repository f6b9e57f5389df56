import { clamp } from '@atrio/basics';

const glideTime = 300;

/**
 * Scrolls there, in the same short time from anywhere, whatever becomes of the content on the way. Ends early
 * when a finger draws the list, or when it is told to.
 */
export function glide(scroller: HTMLElement, top: number, stop?: AbortSignal): Promise<void> {
  const from = scroller.scrollTop;
  const start = performance.now();
  return new Promise((resolve) => {
    const hold = new AbortController();
    const end = () => {
      hold.abort();
      resolve();
    };
    scroller.addEventListener('touchmove', () => hold.abort(), { signal: hold.signal, passive: true });
    stop?.addEventListener('abort', () => hold.abort(), { signal: hold.signal });
    requestAnimationFrame(function move(now) {
      if (hold.signal.aborted) return resolve();
      const time = clamp((now - start) / glideTime, 0, 1);
      scroller.scrollTop = from + (top - from) * (1 - (1 - time) ** 3);
      // The last step's scroll event comes before the next frame.
      requestAnimationFrame(time < 1 ? move : end);
    });
  });
}
