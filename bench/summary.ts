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
  { figure: 'content', label: 'first content, ms', bound: 2.2, isRatio: true },
  { figure: 'linked', label: '… of a page that a link opens, ms', bound: 2.5, isRatio: true },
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
];

/** What a page is asked that isn't the first: it has the first one's memory beneath it, and must not add to it. */
export const ofOnePage: (keyof Figures)[] = ['firstOpen', 'open', 'settled', 'slow', 'worst', 'growth'];

/** Medians side by side, the ratio between them, and the bound that this must keep. */
export function table(
  first: Figures[],
  app: Figures[],
  name: string,
  figures = rows.map(({ figure }) => figure),
): string {
  const asked = rows.filter(({ figure }) => figures.includes(figure));
  const lines = asked.map(({ figure, label, bound, isRatio }) => {
    const [least, own] = [median(first, figure), median(app, figure)];
    const measured = isRatio ? own / least : own;
    const verdict = bound === undefined ? '' : measured <= bound ? 'kept' : 'MISSED';
    const limit = bound === undefined ? '' : `${isRatio ? '×' : ''}${bound}`;
    return [label, show(least), show(own), isRatio ? `×${show(own / least)}` : '', limit, verdict];
  });
  const head = ['', 'static page', name, 'ratio', 'bound', ''];
  const widths = head.map((_, column) => Math.max(...[head, ...lines].map((line) => line[column].length)));
  return [head, ...lines]
    .map((line) => line.map((cell, i) => (i ? cell.padStart(widths[i]) : cell.padEnd(widths[i]))).join('  '))
    .join('\n');
}

function median(runs: Figures[], figure: keyof Figures): number {
  const values = runs.flatMap((run) => run[figure] ?? []).sort((a, b) => a - b);
  const middle = values.length >> 1;
  return values.length % 2 ? values[middle] : (values[middle - 1] + values[middle]) / 2;
}

function show(value: number): string {
  if (Number.isNaN(value)) return ''; // the static page has no such figure
  return value >= 100 ? value.toFixed(0) : value.toPrecision(value < 1 ? 1 : 3);
}
