import type { Figures } from './target';

type Row = {
  figure: keyof Figures;
  label: string;
  /** At most so much: as a multiple of the static page's figure, or by itself. */
  bound?: number;
  isRatio?: boolean;
};

const rows: Row[] = [
  { figure: 'script', label: 'JavaScript until the first content, KB', bound: 170 },
  { figure: 'paint', label: 'first paint, ms', isRatio: true },
  { figure: 'content', label: 'first content, ms', bound: 3.5, isRatio: true },
  { figure: 'linked', label: '… of a page that a link opens, ms', bound: 3.2, isRatio: true },
  { figure: 'blocked', label: 'blocked until then, ms' },
  { figure: 'firstOpen', label: 'first tap to detail, ms', bound: 4, isRatio: true },
  { figure: 'open', label: 'later taps to detail, ms', bound: 2.5, isRatio: true },
  { figure: 'settled', label: '… until it stands still, ms', isRatio: true },
  { figure: 'slow', label: 'frames over 20 ms while scrolling, %', bound: 1 },
  { figure: 'worst', label: 'worst frame, ms' },
  { figure: 'heap', label: 'memory, MB', isRatio: true },
  { figure: 'heapAfter', label: '… after many visits to a detail page, MB', bound: 5, isRatio: true },
  { figure: 'growth', label: 'memory after visits, as a multiple', bound: 1.2 },
  { figure: 'reading', label: 'reading 20 feed entries at full speed, ms', bound: 2 },
  { figure: 'suggestions', label: 'an answer to suggestions on screen, ms', bound: 100 },
  { figure: 'secondStart', label: 'second start on a slow line, ms' },
  { figure: 'secondStartWait', label: '… of which the line takes, ms', bound: 250 },
  { figure: 'firstTab', label: 'first tap on a tab there, ms' },
  { figure: 'firstTabWait', label: '… of which the line takes, ms', bound: 200 },
];

/** What a page is asked that isn't the first: it has the first one's memory beneath it, and must not add to it. */
export const ofOnePage: (keyof Figures)[] = ['firstOpen', 'open', 'settled', 'slow', 'worst', 'growth'];

/** Medians side by side, the median of their ratios in each run, and the bound that the app must keep. */
export function table(
  first: Figures[],
  app: Figures[],
  name: string,
  figures = rows.map(({ figure }) => figure),
): string {
  const asked = rows.filter(({ figure }) => figures.includes(figure));
  const lines = asked.map(({ figure, label, bound, isRatio }) => {
    const [least, own] = [first, app].map((runs) => runs.map((run) => run[figure] ?? Number.NaN));
    // A busy machine slows both of a run down.
    const ratio = median(own.map((value, run) => value / least[run]));
    const measured = isRatio ? ratio : median(own);
    const verdict = bound === undefined ? '' : measured <= bound ? 'kept' : 'MISSED';
    const limit = bound === undefined ? '' : `${isRatio ? '×' : ''}${bound}`;
    return [label, show(median(least)), show(median(own)), isRatio ? `×${show(ratio)}` : '', limit, verdict];
  });
  const head = ['', 'static page', name, 'ratio', 'bound', ''];
  const widths = head.map((_, column) => Math.max(...[head, ...lines].map((line) => line[column].length)));
  return [head, ...lines]
    .map((line) => line.map((cell, i) => (i ? cell.padStart(widths[i]) : cell.padEnd(widths[i]))).join('  '))
    .join('\n');
}

function median(values: number[]): number {
  const known = values.filter((value) => !Number.isNaN(value)).sort((a, b) => a - b);
  const middle = known.length >> 1;
  return known.length % 2 ? known[middle] : (known[middle - 1] + known[middle]) / 2;
}

function show(value: number): string {
  if (Number.isNaN(value)) return ''; // the static page has no such figure
  return value >= 100 ? value.toFixed(0) : value.toPrecision(value < 1 ? 1 : 3);
}
