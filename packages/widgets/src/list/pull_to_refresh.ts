/** So far, in pixels, the list must be pulled down for a refresh; it rests there while loading. */
const trigger = 70;
const farthest = 400;

/** How far the list follows a finger that has pulled it so many pixels: ever less willingly. */
function pullOffset(distance: number): number {
  const pull = distance * 0.6;
  return (pull * farthest) / (pull + farthest);
}

/**
 * Lets a finger pull the content of a list down once the list stands at its top. All other movements are
 * the browser's own scrolling. `place` moves the content; what it returns ends with the refresh.
 */
export function pullToRefresh(
  scroller: HTMLElement,
  place: (offset: number, isLetGo: boolean) => void,
  refresh: () => Promise<unknown>,
): () => void {
  let last = { x: 0, y: 0 };
  let distance = 0;
  let isSideways: boolean | undefined;
  let isRefreshing = false;

  const onStart = ({ touches }: TouchEvent) => {
    last = { x: touches[0].clientX, y: touches[0].clientY };
    isSideways = touches.length > 1 || undefined;
    distance = 0;
  };

  const onMove = (event: TouchEvent) => {
    const { clientX: x, clientY: y } = event.touches[0];
    const movedDown = y - last.y;
    isSideways ??= Math.abs(x - last.x) > Math.abs(movedDown);
    last = { x, y };
    if (isSideways || isRefreshing || (!distance && (movedDown <= 0 || scroller.scrollTop > 0))) return;

    // The browser may be scrolling already, when this touch has brought the list to its top.
    if (event.cancelable) event.preventDefault();
    distance = Math.max(0, distance + movedDown);
    scroller.style.overflowY = distance ? 'hidden' : '';
    place(pullOffset(distance), false);
  };

  const onEnd = async () => {
    if (!distance) return;
    const isFarEnough = pullOffset(distance) >= trigger;
    distance = 0;
    scroller.style.overflowY = '';
    if (isFarEnough) {
      isRefreshing = true;
      place(trigger, true);
      await refresh().catch(() => {});
      isRefreshing = false;
      if (signal.aborted) return; // the page has gone meanwhile
    }
    place(0, true);
  };

  // Far from the top, where one movement can't bring the list to it, the browser scrolls without asking.
  let follows = false;
  const onRest = () => {
    const isNearTop = scroller.scrollTop < scroller.clientHeight;
    if (isNearTop === follows) return;
    follows = isNearTop;
    if (follows) scroller.addEventListener('touchmove', onMove, { signal, passive: false });
    else scroller.removeEventListener('touchmove', onMove);
  };

  const listening = new AbortController();
  const { signal } = listening;
  onRest();
  scroller.addEventListener('scrollend', onRest, { signal });
  scroller.addEventListener('touchstart', onStart, { signal, passive: true });
  scroller.addEventListener('touchend', onEnd, { signal });
  scroller.addEventListener('touchcancel', onEnd, { signal });
  return () => listening.abort();
}
