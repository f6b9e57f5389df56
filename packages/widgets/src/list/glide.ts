const glideTime = 300;

/**
 * Scrolls there, in the same short time from anywhere, whatever becomes of the content on the way. Ends early
 * when a finger draws the list.
 */
export function glide(scroller: HTMLElement, top: number): Promise<void> {
  const from = scroller.scrollTop;
  const start = performance.now();
  return new Promise((resolve) => {
    const hold = new AbortController();
    scroller.addEventListener('touchmove', () => hold.abort(), { signal: hold.signal, passive: true });
    requestAnimationFrame(function move(now) {
      const time = Math.min(Math.max((now - start) / glideTime, 0), 1);
      if (!hold.signal.aborted) scroller.scrollTop = from + (top - from) * (1 - (1 - time) ** 3);
      if (time < 1 && !hold.signal.aborted) return requestAnimationFrame(move);
      hold.abort();
      resolve();
    });
  });
}
