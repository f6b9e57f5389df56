// Measures the built app beside a hand-written page that does the least a browser can, both at four-fold CPU
// slow-down. Each run starts both in turn, so that the machine's own speed cancels in their ratio.
import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import { fullPages, fullPlatform } from './pages';
import { readingTimes } from './reading';
import { secondStarts } from './second_start';
import { serve } from './serve';
import { suggestionTimes } from './suggestions';
import { ofOnePage, table } from './summary';
import type { Figures, Target } from './target';
import { visit } from './visit';

const { values } = parseArgs({
  options: {
    runs: { type: 'string', default: '9' },
    /** Runs that also measure memory, and those on a slow line. */
    long: { type: 'string', default: '3' },
    rounds: { type: 'string', default: '30' },
    /** Only the first screen (app), or one page (company page, article, pictures, chat). */
    only: { type: 'string' },
  },
});
const [runs, long, rounds] = [values.runs, values.long, values.rounds].map(Number);

/** So often a page beside the first screen is opened and closed before its memory is weighed. */
const roundsOfOnePage = 5;

/** Someone who has opened the app before. */
const stored = {
  NewVersionUser: 'true',
  Decoration: 'true',
  ShowTabMask: 'false',
  PopupOnce: '["1","2","3"]',
  SplashImage: '', // else it greets for three seconds
};

const platform = fullPlatform();

const staticPage: Target = {
  name: 'static page',
  url: await serve(`${import.meta.dirname}/static_page`),
  list: 'main img',
  tap: 'main a',
  detail: '#detail p',
};
const app: Target = {
  name: 'app',
  url: await serve(`${import.meta.dirname}/../app/dist`, platform),
  list: '[role=feed] img',
  tap: '[role=feed] article > button',
  detail: '#app > div + div main *',
  scroll: '[class*=_scroller_]',
  offset: 500,
  stored: Object.fromEntries(
    Object.entries(stored).map(([name, value]) => [`CapacitorStorage.${name}`, value]),
  ),
};
/** What a friend's link leads to. */
const linkedPage: Target = {
  name: 'linked page',
  url: `${app.url}?page_type=301&page_id=1`,
  list: '#app > div + div main img',
  stored: app.stored,
};
const pages = fullPages(app, platform);

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
/**
 * Visits the static page and others in turn. The first time warms the browser up and doesn't count. Each time the
 * others are scrolled: of three scrolls one can't tell how many frames are slow.
 */
async function compare(targets: Target[], rounds: number) {
  const all = [staticPage, ...targets];
  const found = all.map((): Figures[] => []);
  for (let time = -1; time < runs; time++) {
    const isLong = time >= 0 && time % Math.ceil(runs / long) === 0;
    for (const [i, one] of all.entries()) {
      const scrolls = isLong || (time >= 0 && one !== staticPage);
      const figures = await visit(browser, one, { scrolls, rounds: isLong ? rounds : 0 });
      if (time >= 0) found[i].push(figures);
    }
  }
  return found;
}

const isWanted = ({ name }: Target) => !values.only || name === values.only;
if (isWanted(app)) {
  const [least, own, linked] = await compare([app, linkedPage], rounds);
  const suggestions = await suggestionTimes(browser, app, runs);
  const reading = await readingTimes(runs);
  Object.assign(own[0], await secondStarts(browser, app, long));
  own.forEach((figures, run) => {
    least[run].linked = least[run].content;
    figures.linked = linked[run].content;
    figures.reading = reading[run];
    figures.suggestions = suggestions[run];
  });
  console.log(table(least, own, app.name));
}
for (const page of pages.filter(isWanted)) {
  const [least, own] = await compare([page], roundsOfOnePage);
  console.log(`\n${table(least, own, page.name, ofOnePage)}`);
}
process.exit();
