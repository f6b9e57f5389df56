/**
 * Lets a mouse drag pages sideways as a finger does. What `touch-action` keeps from the finger stays
 * still under the mouse as well, and so does a zoomed picture.
 */
export function turnPagesByMouse(pages: HTMLElement): () => void {
  let start: { x: number; y: number; scrollLeft: number } | undefined;
  let isTurning = false;

  const press = ({ pointerType, clientX, clientY, button, target }: PointerEvent) => {
    const page = [...pages.children].find((each) => each.contains(target as Node));
    const picture = page?.firstElementChild;
    if (pointerType !== 'mouse' || button || !picture || picture.matches('[data-zoomed]')) return;
    // `pan-x` has to be spelled out: the default `auto` doesn't contain it, so such a picture
    // stays still.
    if (!getComputedStyle(picture).touchAction.includes('pan-x')) return;
    start = { x: clientX, y: clientY, scrollLeft: pages.scrollLeft };
  };
  const move = ({ clientX, clientY }: PointerEvent) => {
    if (!start) return;
    const distance = start.x - clientX;
    // Sideways must lead by 8 pixels: with 10 down, 17 sideways is too little and 18 turns. Once
    // turning, the test is skipped, so the pages can be dragged back to their start.
    if (!isTurning && Math.abs(distance) < 8 + Math.abs(start.y - clientY)) return;
    isTurning = true;
    pages.style.scrollSnapType = 'none';
    pages.scrollLeft = start.scrollLeft + distance;
  };
  const lift = () => {
    if (start && isTurning) {
      const share = (pages.scrollLeft - start.scrollLeft) / pages.clientWidth;
      // At a width of 400, 50 pixels are exactly an eighth and go back; 60 go on by one page, and
      // so do 300.
      const step = Math.abs(share) > 1 / 8 ? Math.sign(share) : 0;
      pages.scrollTo({ left: start.scrollLeft + step * pages.clientWidth, behavior: 'smooth' });
    }
    start = undefined;
    isTurning = false;
  };
  const rest = () => {
    // Snapping stays off until the smooth scroll from `lift` has ended; a scroll that ends in
    // mid-drag doesn't bring it back.
    if (!isTurning) pages.style.scrollSnapType = '';
  };

  const listening = new AbortController();
  const { signal } = listening;
  pages.addEventListener('pointerdown', press, { signal });
  pages.addEventListener('pointermove', move, { signal });
  // On the window, so that a button let go outside the pages ends the drag too.
  addEventListener('pointerup', lift, { signal });
  pages.addEventListener('scrollend', rest, { signal });
  return () => listening.abort();
}
