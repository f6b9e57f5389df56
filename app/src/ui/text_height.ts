import { clock } from '@atrio/basics';

/** The on-screen keyboard may take height from the page; texts must keep their size meanwhile. */
export async function keepTextSize(): Promise<void> {
  const frame = document.getElementById('app')!;
  // WebKit runs the code before the page has its styles, and what is measured then is wrong.
  while (!frame.clientHeight && document.readyState !== 'complete') await clock.wait(10);
  const wish = textWish(); // measured before anything is set, or the browser would lay the page out twice
  let width = 0;
  const heights = new Map<number, number>(); // by width: the phone may be turned back while the keyboard is open
  const fit = () => {
    if (innerWidth === width) return;
    width = innerWidth;
    const height = Math.max(heights.get(width) ?? 0, frame.clientHeight);
    heights.set(width, height);
    document.documentElement.style.setProperty('--text-height', `${height}px`);
  };
  fit();
  document.documentElement.style.setProperty('--text-wish', `${wish}`);
  addEventListener('resize', fit);
}

/** The text size that is set in the browser, beside its usual one; Apple's phones tell theirs by a font. */
function textWish(): number {
  const root = document.documentElement;
  const sizeOf = (element: Element) => Number.parseFloat(getComputedStyle(element).fontSize);
  const browser = sizeOf(root) / 16;
  if (!CSS.supports('font', '-apple-system-body')) return browser;
  const sample = root.appendChild(document.createElement('i'));
  sample.style.font = '-apple-system-body';
  const phone = sizeOf(sample) / 17;
  sample.remove();
  return Math.max(browser, phone);
}
