/*
 * Drives one page as a phone would, over the DevTools protocol, and returns its timings and memory
 * figures. Moments reported from inside the page arrive through a binding and gather in `told`,
 * where `until` waits for them by name. The start is measured first, and a target without `tap`
 * ends there. Otherwise a first opening, an optional scroll, two more openings and the optional
 * weighing follow, and each step must leave the list on the screen for the next.
 */
import { setTimeout as pause } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import { installProbe } from './probe';
import type { Figures, Target } from './target';

const screen = { width: 390, height: 844 };
const cpuSlowdown = 4;
const screensToScroll = 10;
/**
 * In milliseconds. It limits each `until`, which throws when it runs out, and also the wait for a
 * quiet network, which then simply goes on.
 */
const patience = 30_000;

const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

type Stay = {
  scrolls?: boolean;
  /** At the end the detail page is opened and closed so often, to weigh what is left of it. */
  rounds?: number;
};

/** Starts a target in a browser that has never seen it, and opens a detail page three times. */
export async function visit(
  browser: Browser,
  target: Target,
  { scrolls, rounds }: Stay = {},
): Promise<Figures> {
  const context = await browser.newContext({
    viewport: screen,
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    serviceWorkers: 'block',
    locale: 'zh-TW',
    permissions: ['geolocation'],
  });
  try {
    const page = await context.newPage();
    const cdp = await context.newCDPSession(page);

    // Replaced by a new object before each watch. The handler and `until` read the variable afresh
    // each time, so both see the new one.
    let told: Record<string, number> = {};
    cdp.on('Runtime.bindingCalled', ({ payload }) => {
      const { what, at } = JSON.parse(payload);
      told[what] = at;
    });
    const until = async (what: string): Promise<number> => {
      for (const end = Date.now() + patience; !told[what]; await pause(5)) {
        if (Date.now() > end) throw new Error(`${target.name}: no «${what}» within ${patience / 1000} s`);
      }
      return told[what];
    };
    await cdp.send('Runtime.enable');
    await cdp.send('Runtime.addBinding', { name: '__tell' });
    // Must come before `goto`: an init script runs only in documents created after it was added.
    await page.addInitScript(installProbe, target);

    let lastAnswer = 0;
    cdp.on('Network.loadingFinished', () => {
      lastAnswer = Date.now();
    });
    await cdp.send('Network.enable');
    await cdp.send('Emulation.setCPUThrottlingRate', { rate: cpuSlowdown });

    const finger = (
      type: 'touchStart' | 'touchMove' | 'touchEnd',
      ...touchPoints: { x: number; y: number }[]
    ) => cdp.send('Input.dispatchTouchEvent', { type, touchPoints });
    // `from` and `to` are shares of the screen's height: 0.8 to 0.2 runs from y = 675.2 to 168.8
    // in 20 moves of 25.32 pixels.
    const swipe = async (from: number, to: number) => {
      for (let i = 0; i <= 20; i++) {
        const y = screen.height * (from + ((to - from) * i) / 20);
        // Not awaited, so that the pause sets the finger's pace; waiting for a busy page to answer
        // would stretch the swipe.
        void finger(i ? 'touchMove' : 'touchStart', { x: screen.width / 2, y });
        await pause(16);
      }
      await finger('touchEnd');
    };
    const openDetail = async () => {
      // Emptied before the watch begins, or the last opening's «detail still» would end `until` at
      // once.
      told = {};
      await page.evaluate(() => __probe.watch('detail'));
      const place = await page.evaluate(() => __probe.look('tap'));
      if (!place?.isReachable) throw new Error(`${target.name}: «${target.tap}» is not within reach`);
      await finger('touchStart', { x: place.x, y: place.y });
      await finger('touchEnd');
      await until('detail still');
      // Both count from the tap: a tap at 1000, seen at 1250 and still at 1400 give 250 and 400.
      return { seen: told['detail seen'] - told.tap, still: told['detail still'] - told.tap };
    };
    const goBack = async () => {
      told = {};
      await page.evaluate(() => __probe.watch('list'));
      await page.evaluate(() => history.back());
      await until('list still');
      await pause(100);
    };
    const heap = async () => {
      await pause(500);
      // Garbage goes first, so that the reading shows what is still held.
      for (let i = 0; i < 3; i++) await cdp.send('HeapProfiler.collectGarbage');
      const usage = await cdp.send('Runtime.getHeapUsage');
      return (usage.usedSize + usage.embedderHeapUsedSize) / 1e6;
    };
    const scroll = async () => {
      const gaps: number[] = [];
      let isDown = true;
      let stuck = 0;
      // Counts the way covered, not the swipes: 10 × 844 = 8440 pixels, which at 500 a swipe takes
      // 17 of them.
      for (let left = screensToScroll * screen.height; left > 0; ) {
        // Started before the swipe and awaited after it, so that the frames are followed while the
        // finger moves.
        const moved = page.evaluate(() => __probe.follow());
        await (isDown ? swipe(0.8, 0.2) : swipe(0.25, 0.85));
        const { gaps: more, way, isAtEnd } = await moved;
        gaps.push(...more);
        left -= way;
        // Turning round at an end lets a list shorter than the whole way still fill it.
        if (isAtEnd) isDown = !isDown;
        // Two swipes in a row may move nothing; the third throws, since `left` would otherwise
        // never shrink and the loop never end.
        stuck = way ? 0 : stuck + 1;
        if (stuck > 2) throw new Error(`${target.name}: the list does not scroll`);
      }
      // Gaps of 16, 17, 33 and 50 ms give 50 percent slow and 50 as the worst.
      return { slow: (100 * gaps.filter((gap) => gap > 20).length) / gaps.length, worst: Math.max(...gaps) };
    };

    // Returns once the navigation is committed, so that the waiting for content begins while the
    // page still loads.
    await page.goto(target.url, { waitUntil: 'commit' });
    if (target.enter) await page.getByRole('button', { name: target.enter }).tap();
    const seen = await until('list seen');
    const start = await page.evaluate((at) => __probe.start(at), seen);
    if (!target.tap) return start;
    const begun = Date.now();
    // Counting from now makes the quiet last at least 700 ms even if the last file came long ago;
    // an answer 500 ms in moves the end to 1200.
    lastAnswer = begun;
    while (Date.now() - lastAnswer < 700 && Date.now() - begun < patience) await pause(50);
    await cdp.send('Network.disable'); // its records would be counted as the page's memory

    await page.evaluate(() => __probe.rest());
    await pause(300);
    const firstOpen = (await openDetail()).seen;
    await goBack();

    const long: Partial<Figures> = {};
    if (scrolls) {
      // The scroll then happens on an open detail page, and going back afterwards restores the
      // list for the next openings.
      if (target.detailScroll) await openDetail();
      Object.assign(long, await scroll());
      if (target.detailScroll) await goBack();
      await page.evaluate(() => __probe.rest());
      await pause(300);
    }
    const opened: Awaited<ReturnType<typeof openDetail>>[] = [];
    for (let i = 0; i < 2; i++) {
      opened.push(await openDetail());
      await goBack();
    }
    // Weighing comes last: it throws away compiled code, which makes the next tap slower than any user meets it.
    if (rounds) {
      // At least three openings have gone before, so what is loaded once and kept does not count
      // as growth. From 40 to 50 megabytes is a growth of 1.25.
      long.heap = await heap();
      for (let i = 0; i < rounds; i++) {
        await openDetail();
        await goBack();
      }
      long.heapAfter = await heap();
      long.growth = long.heapAfter / long.heap;
    }
    return {
      ...start,
      firstOpen,
      open: mean(opened.map((one) => one.seen)),
      settled: mean(opened.map((one) => one.still)),
      ...long,
    };
  } finally {
    // Runs after an error too, so that no page works on beside the next visit. The browser is the
    // caller's and stays open.
    await context.close();
  }
}
