type Rules = {
  /** Pulled down by more than this share of its height, the sheet closes. */
  closingShare: number;
  /** A list that is pulled down at its top moves the sheet as well; otherwise only what doesn't scroll does. */
  isPulledByLists: boolean;
};

/** In pixels a millisecond; a faster flick down closes the sheet from anywhere. */
const flickSpeed = 0.7;

/** What the finger does since it came down. */
type Touch = {
  x: number;
  /** Where the finger is, or will be, when the sheet starts to move. */
  y: number;
  isPull?: boolean;
  speed: number;
  last: { y: number; time: number };
};

/**
 * Lets a sheet follow the finger down, and back up. A list inside it scrolls to its top first; then the
 * same touch moves the sheet.
 */
export function followFinger(sheet: HTMLElement, close: () => void, rules: Rules): () => void {
  let touch: Touch | undefined;
  let distance = 0;
  let list: HTMLElement | undefined;

  const moveTo = (y: number) => {
    distance = y;
    sheet.style.transform = y ? `translateY(${y}px)` : '';
    sheet.style.transition = touch ? 'none' : '';
    // Once the browser scrolls the list with this very touch, its scrolling can't be prevented any more.
    const overflow = y && touch ? 'hidden' : '';
    if (list && list.style.overflowY !== overflow) list.style.overflowY = overflow;
  };

  const begin = ({ touches, target, timeStamp: time }: TouchEvent) => {
    if (touches.length > 1) return;
    const { clientX: x, clientY: y } = touches[0];
    list = listAround(target as HTMLElement, sheet);
    // At its top it leaves the rest of the pull to the sheet, and takes the finger back afterwards.
    if (list) list.style.overscrollBehaviorY = 'contain';
    touch = list && !rules.isPulledByLists ? undefined : { x, y, speed: 0, last: { y, time } };
  };

  const move = (event: TouchEvent) => {
    if (!touch) return;
    const { clientX: x, clientY: y } = event.touches[0];
    if (touch.isPull === undefined) {
      // The browser tells of the first move when the finger has left the place it came down on: the sheet
      // sets off from there without a jump.
      touch.isPull = Math.abs(y - touch.y) > Math.abs(x - touch.x);
      touch.y = Math.min(y, touch.y + 15);
    }
    if (!touch.isPull) return;
    const depth = list?.scrollTop ?? 0;
    if (depth > 0 && !distance) {
      touch.y = y + depth;
      return;
    }
    touch.speed = (y - touch.last.y) / Math.max(1, event.timeStamp - touch.last.time);
    touch.last = { y, time: event.timeStamp };
    const pulled = Math.max(0, y - touch.y);
    if ((pulled || distance) && event.cancelable) event.preventDefault();
    moveTo(pulled);
  };

  const end = ({ touches, timeStamp }: TouchEvent) => {
    if (!touch || touches.length) return;
    const { speed, last } = touch;
    touch = undefined;
    const isFlick = speed > flickSpeed && timeStamp - last.time < 100;
    if (distance && (isFlick || distance > sheet.offsetHeight * rules.closingShare)) close();
    else moveTo(0);
  };

  const giveUp = () => {
    touch = undefined;
    moveTo(0);
  };

  const ending = new AbortController();
  const { signal } = ending;
  sheet.addEventListener('touchstart', begin, { passive: true, signal });
  sheet.addEventListener('touchmove', move, { passive: false, signal });
  sheet.addEventListener('touchend', end, { signal });
  sheet.addEventListener('touchcancel', giveUp, { signal });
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
