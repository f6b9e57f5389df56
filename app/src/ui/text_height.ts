import { clock } from '@atrio/basics';

/** The on-screen keyboard may take height from the page; texts must keep their size meanwhile. */
export async function keepTextSize(): Promise<void> {
  const frame = document.getElementById('app')!;
  // WebKit runs the code before the page has its styles, and what is measured then is wrong.
  while (!frame.clientHeight && document.readyState !== 'complete') await clock.wait(10);
  let width = 0;
  const fit = () => {
    if (innerWidth === width) return;
    width = innerWidth;
    document.documentElement.style.setProperty('--text-height', `${frame.clientHeight}px`);
  };
  fit();
  addEventListener('resize', fit);
}
