// Measures the built app beside a hand-written page that does the least a browser can, both at four-fold CPU
// slow-down. Each run starts both in turn, so that the machine's own speed cancels in their ratio.
import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import { longChat, platformWithLongChat } from './long_chat';
import { readingTimes } from './reading';
import { serve } from './serve';
import { suggestionTimes } from './suggestions';
import { ofOnePage, table } from './summary';
import type { Figures, Target } from './target';
import { visit } from './visit';

const { values } = parseArgs({
  options: {
    runs: { type: 'string', default: '9' },
    /** Runs that also scroll and measure memory. */
    long: { type: 'string', default: '3' },
    rounds: { type: 'string', default: '30' },
  },
});
const [runs, long, rounds] = [values.runs, values.long, values.rounds].map(Number);

/** Someone who has opened the app before. */
const stored = {
  NewVersionUser: 'true',
  Decoration: 'true',
  ShowTabMask: 'false',
  PopupOnce: '["1","2","3"]',
};

const platform = platformWithLongChat();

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
/** The fullest page of the app, opened from its card in the feed. */
const companyPage: Target = {
  ...app,
  name: 'company page',
  tap: '[role=feed] article:has([class*=_styles_]) > button',
  detailScroll: '[class*=_scroller_]:has([data-section])',
  offset: 2400,
};
const chat = longChat(app, platform);
const targets = [staticPage, app, companyPage, chat];

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const found = new Map(targets.map(({ name }) => [name, [] as Figures[]]));
// The first round warms the browser up and doesn't count.
for (let run = -1; run < runs; run++) {
  for (const target of targets) {
    const isLong = run >= 0 && run % Math.ceil(runs / long) === 0;
    const figures = await visit(browser, target, isLong ? rounds : 0);
    if (run >= 0) found.get(target.name)!.push(figures);
  }
}
const suggestions = await suggestionTimes(browser, app, runs);
await browser.close();

const figuresOf = ({ name }: Target) => found.get(name)!;
const reading = await readingTimes(runs);
figuresOf(app).forEach((figures, run) => {
  figures.reading = reading[run];
  figures.suggestions = suggestions[run];
});
console.log(table(figuresOf(staticPage), figuresOf(app), app.name));
console.log(`\n${table(figuresOf(staticPage), figuresOf(companyPage), companyPage.name, ofOnePage)}`);
console.log(`\n${table(figuresOf(staticPage), figuresOf(chat), chat.name, ofOnePage)}`);
process.exit();
