/** Pulled down by more than this share of its height, a sheet closes. */
const closingShare = 0.1;

/**
 * Lets a sheet follow the finger down. A list inside it scrolls to its top first; then the same touch
 * moves the sheet.
 */
export function followFinger(sheet: HTMLElement, close: () => void): () => void {
  let list: HTMLElement | undefined;
  let start = 0;
  let distance = 0;

  const moveTo = (y: number) => {
    distance = y;
    sheet.style.transform = y ? `translateY(${y}px)` : '';
    sheet.style.transition = y ? 'none' : '';
    // The browser may still be scrolling the list with this very touch.
    if (list) list.style.overflowY = y ? 'hidden' : '';
  };
  const begin = ({ touches, target }: TouchEvent) => {
    list = listAround(target as HTMLElement, sheet);
    start = touches[0].clientY + (list?.scrollTop ?? 0);
  };
  const move = (event: TouchEvent) => {
    if (list && list.scrollTop > 0) return;
    const y = Math.max(0, event.touches[0].clientY - start);
    if (!y && !distance) return;
    if (event.cancelable) event.preventDefault();
    moveTo(y);
  };
  const end = () => {
    if (distance > sheet.offsetHeight * closingShare) close();
    else moveTo(0);
  };

  const ending = new AbortController();
  const { signal } = ending;
  sheet.addEventListener('touchstart', begin, { passive: true, signal });
  sheet.addEventListener('touchmove', move, { passive: false, signal });
  sheet.addEventListener('touchend', end, { signal });
  sheet.addEventListener('touchcancel', () => moveTo(0), { signal });
  return () => ending.abort();
}

/** The nearest thing around the finger that scrolls up and down. */
function listAround(element: HTMLElement | null, sheet: HTMLElement): HTMLElement | undefined {
  for (let each = element; each && each !== sheet; each = each.parentElement) {
    const scrolls = /auto|scroll/.test(getComputedStyle(each).overflowY);
    if (scrolls && each.scrollHeight > each.clientHeight) return each;
  }
  return undefined;
}
