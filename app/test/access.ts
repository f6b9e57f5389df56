import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type axe from 'axe-core';
import type { Page } from 'playwright-core';
import { afterEach, expect } from 'vitest';

const script = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** Rules that don't hold, and why. */
const exceptions = {
  'color-contrast': 'the colours are the design’s own',
  'scrollable-region-focusable': 'browsers give the focus to what scrolls by themselves',
};

let barriers: string[] = [];

afterEach(() => {
  const found = barriers;
  barriers = [];
  expect(found).toEqual([]);
});

/**
 * Looks for what keeps people out who read by ear or use keys, once for each page that the walks come through. The
 * walk that finds something fails.
 */
export async function checkAccess(page: Page) {
  const place = await page.evaluate(() =>
    Array.from(
      document.querySelectorAll<HTMLElement>('[data-name]:not([inert])'),
      (one) => one.dataset.name,
    ).at(-1),
  );
  const mark = `${process.env.RUN_FOLDER}/${place}`;
  if (!place || !claim(mark)) return;
  await page.evaluate(`${script};0`);
  const { violations } = await page.evaluate(
    (rules) =>
      (window as never as { axe: typeof axe }).axe.run({
        runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
        rules: Object.fromEntries(rules.map((rule) => [rule, { enabled: false }])),
        resultTypes: ['violations'],
        iframes: false,
      }),
    Object.keys(exceptions),
  );
  for (const { help, nodes } of violations) {
    rmSync(mark, { force: true }); // another try finds it again
    barriers.push(...nodes.map(({ html }) => `${place}: ${help}: ${html.slice(0, 300)}`));
  }
}

function claim(mark: string): boolean {
  try {
    writeFileSync(mark, '', { flag: 'wx' });
    return true;
  } catch {
    return false;
  }
}
