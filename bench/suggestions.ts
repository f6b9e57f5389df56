import type { Browser } from 'playwright-core';
import type { Target } from './target';

const texts = ['北歐', '廚房', '設計', '老屋', '台北', '收納'];

/** How long the search takes from the platform's answer until its suggestions are painted, so many times. */
export async function suggestionTimes(browser: Browser, app: Target, times: number): Promise<number[]> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    permissions: ['geolocation'], // else the app asks for it meanwhile
    serviceWorkers: 'block', // else the app's files come meanwhile
  });
  const page = await context.newPage();
  await page.addInitScript((stored) => {
    for (const [name, value] of Object.entries(stored)) localStorage.setItem(name, value);
  }, app.stored ?? {});
  await page.goto(`${app.url}?page_type=1000`);
  const box = page.getByRole('textbox', { name: '搜索' });
  await box.waitFor();
  const cdp = await context.newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  const found: number[] = [];
  // The first time, code is still being compiled; it counts as well.
  for (let time = 0; time < times; time++) {
    await box.fill('');
    await page.getByRole('list', { name: '搜索建議' }).waitFor({ state: 'detached' });
    const painted = page.evaluate(timeOfNextSuggestions);
    await box.fill(texts[time % texts.length]);
    found.push(await painted);
  }
  await context.close();
  return found;
}

/** Runs in the page. */
async function timeOfNextSuggestions(): Promise<number> {
  const answered = new Promise<number>((resolve) => {
    const observer = new PerformanceObserver((list) => {
      const answer = list.getEntries().find(({ name }) => name.includes('associative/words'));
      if (!answer) return;
      observer.disconnect();
      resolve((answer as PerformanceResourceTiming).responseEnd);
    });
    observer.observe({ type: 'resource' });
  });
  const painted = new Promise<number>((resolve) => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector('[aria-label="搜索建議"]')) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
    });
    observer.observe(document.body, { childList: true, subtree: true });
  });
  return (await painted) - (await answered);
}
