import { clock } from './clock';

const two = (n: number) => String(n).padStart(2, '0');

const fields: Record<string, (date: Date) => string> = {
  yyyy: (date) => String(date.getFullYear()).padStart(4, '0'),
  MM: (date) => two(date.getMonth() + 1),
  M: (date) => String(date.getMonth() + 1),
  dd: (date) => two(date.getDate()),
  d: (date) => String(date.getDate()),
  HH: (date) => two(date.getHours()),
  mm: (date) => two(date.getMinutes()),
  ss: (date) => two(date.getSeconds()),
  SSS: (date) => String(date.getMilliseconds()).padStart(3, '0'),
};

/** Local time in a pattern such as "yyyy-MM-dd HH:mm:ss" or "MM月dd日"; other characters stand for themselves. */
export function formatDate(date: Date, pattern: string): string {
  return pattern.replace(/yyyy|MM?|dd?|HH|mm|ss|SSS/g, (field) => fields[field](date));
}

const written =
  /^\s*(\d{4})-?(\d\d)-?(\d\d)(?:[T ](\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d{1,9}))?)?)?)?\s*(Z|[+-]\d\d(?::?\d\d)?)?\s*$/i;

/** Reads "2024-03-07", "2024-03-07 09:05:03" and ISO texts; local time unless the text names its zone. */
export function parseDate(text: string): Date | undefined {
  const match = written.exec(text);
  if (!match) return undefined;
  const [year, month, day, hour, minute, second] = match.slice(1, 7).map((part) => Number(part ?? 0));
  const ms = Math.trunc(Number(`0.${match[7] ?? 0}`) * 1000);
  const zone = match[8];
  if (!zone) return new Date(year!, month! - 1, day, hour, minute, second, ms);
  const digits = zone.replace(/\D/g, '').padEnd(4, '0');
  const ahead = (Number(digits.slice(0, 2)) * 60 + Number(digits.slice(2))) * (zone[0] === '-' ? -1 : 1);
  return new Date(Date.UTC(year!, month! - 1, day, hour, minute! - ahead, second, ms));
}

export const DateManager = {
  currentTime: (format = 'yyyy-MM-dd HH:mm:ss') => formatDate(clock.date(), format),

  /** The time given in milliseconds, else the one written in `dateStr`; '' when there is neither. */
  timeTransform(format: string, { dateStr = '', milliseconds = 0 } = {}): string {
    const date = milliseconds >= 1 ? new Date(milliseconds) : parseDate(dateStr);
    return date ? formatDate(date, format) : '';
  },
};
