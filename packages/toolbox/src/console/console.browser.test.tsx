/*
 * Runs the console over a tall scrolling page and measures what needs layout and frames: that the
 * app keeps its pace while records pour in, and that the list holds its place. The helpers write
 * to the shared managers and read the drawn rows back from the document. Before each test the log
 * is cleared and a new React root is rendered.
 */
import { SpManager } from '@atrio/cache';
import { configure } from 'mobx';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { httpContainer } from '../http';
import { consoleManager } from './console_manager';
import { ConsoleView } from './console_view';

configure({ enforceActions: 'never' });

let root: Root;
let count = 0;
/**
 * The text has two lines, so a row is 48 pixels high; the scroll sums below count on that.
 */
const log = (text: string) =>
  consoleManager.addLog({ id: count++, level: 'info', text: `12:00\n\u001b[38;5;12m${text}\u001b[0m` });
const request = () =>
  httpContainer.addRequest({
    request: {
      method: 'GET',
      baseUrl: '/',
      path: 'api/works',
      query: {},
      bodyType: 'form',
      headers: new Headers(),
      receiveTimeout: 0,
    },
    startTime: 0,
    endTime: 0,
  });
const rows = () => document.querySelectorAll('[class*=_row_]');
const list = () => rows()[0].parentElement!;
/**
 * The space keeps "record 1500" from passing for "500". Only rows near the window are in the
 * document, so a missing one counts as out of view.
 */
const isInView = (text: string) => {
  const row = [...rows()].find(({ textContent }) => textContent?.endsWith(` ${text}`));
  const { top, bottom } = list().getBoundingClientRect();
  const place = row?.getBoundingClientRect();
  return Boolean(place && place.top >= top && place.bottom <= bottom);
};

/** A page of the app, and the console over it. */
beforeEach(async () => {
  await SpManager.init();
  const page = '<div id="app" style="height: 812px; overflow: auto"><div style="height: 99999px">';
  document.body.innerHTML = `${page}</div></div><div id="kit" style="position: fixed; inset: 0; display: grid">`;
  document.body.style.setProperty('--status-bar', '0px');
  document.body.style.setProperty('--bottom-bar', '0px');
  consoleManager.clearLog();
  root = createRoot(document.querySelector('#kit')!);
  root.render(<ConsoleView />);
  // React draws later than the call to render, so this waits for the one record that clearLog
  // leaves.
  await expect.poll(() => document.body.textContent).toContain('Welcome!');
});

afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

/** Scrolls the app for a second; answers in how many frames. */
async function scrollApp(beside?: (share: number) => void) {
  const app = document.querySelector('#app')!;
  const start = performance.now();
  let frames = 0;
  for (let time = 0; time < 1000; time = performance.now() - start) {
    await new Promise(requestAnimationFrame);
    app.scrollTop += 5;
    beside?.(Math.min(1, time / 1000));
    frames++;
  }
  return frames;
}

test('the app scrolls on while 1,000 records and 500 requests arrive in a second', async () => {
  const calm = await scrollApp();
  let sent = 0;
  const busy = await scrollApp((share) => {
    // Sends by the share of the second that has passed, not by frame: at 0.25 it has caught up to
    // 250 records, and slow frames bring larger batches.
    for (; sent < share * 1000; sent++) {
      log(`record ${sent}`);
      if (sent % 2) request();
    }
  });
  // With 60 calm frames, more than 30 must remain.
  expect(busy).toBeGreaterThan(calm * 0.5);
  log('the last');
  await expect.poll(() => isInView('last')).toBe(true);
  expect(rows().length).toBeLessThan(60);
});

test('who has scrolled up to read isn’t disturbed, also when the oldest records go', async () => {
  // The thousandth pushes out the welcome record, so record 0 stands first and 500 records, 24,000
  // pixels, lie above record 500.
  for (let i = 0; i < 1000; i++) log(`record ${i}`);
  await expect.poll(() => isInView('999')).toBe(true);
  const lineHeight = 24;
  list().scrollTop = 8 + 500 * 2 * lineHeight;
  await expect.poll(() => isInView('500')).toBe(true);
  // These push out records 0 to 29, which takes 1,440 pixels from above the reader; the list must
  // scroll back by as much.
  for (let i = 1000; i < 1030; i++) log(`record ${i}`);
  // Longer than the 200 milliseconds for which the log holds back its news, so the list has been
  // redrawn by then.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(isInView('500')).toBe(true);
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent === '到底部')!.click();
  await expect.poll(() => isInView('1029')).toBe(true);
});
