// For Safari before 26.2: tells the end of each scroll, as other browsers do.

/** Without a movement for so many milliseconds a scroll has ended. */
const restTime = 100;

const moving = new Set<EventTarget>();
let isHeld = false;
let timer: ReturnType<typeof setTimeout>;

const wait = () => {
  clearTimeout(timer);
  if (!isHeld) timer = setTimeout(tell, restTime);
};

const tell = () => {
  const rested = [...moving];
  moving.clear();
  for (const each of rested) each.dispatchEvent(new Event('scrollend', { bubbles: each === document }));
};

const hold = ({ target }: TouchEvent) => {
  isHeld = true;
  wait();
  // There also when it has left the page meanwhile.
  for (const end of ['touchend', 'touchcancel']) target!.addEventListener(end, letGo);
};

const letGo = (event: Event) => {
  for (const end of ['touchend', 'touchcancel']) event.target!.removeEventListener(end, letGo);
  isHeld = (event as TouchEvent).touches.length > 0;
  wait();
};

const options = { capture: true, passive: true };
document.addEventListener('touchstart', hold, options);
document.addEventListener(
  'scroll',
  ({ target }) => {
    moving.add(target!);
    wait();
  },
  options,
);

// Where this is missing, `onScrollEnd` would listen to nothing.
Object.defineProperty(Element.prototype, 'onscrollend', { value: null, writable: true });

export {};
