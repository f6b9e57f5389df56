import { isJsonMap, type JsonMap } from './json';

/**
 * Turns one JSON value into the wanted type; what is missing or cannot be read gives an empty value
 * (or the one passed as `missing`), never an error.
 */
export interface Readers {
  int(value: unknown): number;
  text(value: unknown): string;
  flag(value: unknown, missing?: boolean): boolean;
  double(value: unknown, missing?: number): number;
}

const wholeNumber = /^\s*([+-]?)(\d+|0x[\da-f]+)\s*$/i;
const decimalNumber = /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?\s*$/i;

const truncate = (value: number) => (Number.isFinite(value) ? Math.trunc(value) + 0 : 0); // + 0: no minus zero

function text(value: unknown): string {
  return ['string', 'number', 'boolean'].includes(typeof value) ? String(value) : '';
}

function double(value: unknown, missing = 0): number {
  if (typeof value === 'number') return value;
  if (typeof value === 'boolean') return Number(value);
  return typeof value === 'string' && decimalNumber.test(value) ? Number(value) : missing;
}

/** For most replies. "1.5" is no whole number, and a flag that says neither yes nor no counts as missing. */
export const strict: Readers = {
  text,
  double,
  int(value) {
    if (typeof value !== 'string') return truncate(double(value));
    const [, sign, digits] = wholeNumber.exec(value) ?? [];
    return truncate(Number(digits ?? 0) * (sign === '-' ? -1 : 1));
  },
  flag(value, missing = false) {
    if (typeof value === 'boolean') return value;
    if (typeof value === 'number') return value !== 0;
    if (typeof value !== 'string') return missing;
    if (/^(1|true)$/i.test(value)) return true;
    return /^(0|false)$/i.test(value) ? false : missing;
  },
};

/** For the newer replies. "1.5" reads as 1, and every text but "1" and "true" is a no. */
export const loose: Readers = {
  text,
  double,
  int: (value) => strict.int(value) || truncate(double(value)),
  flag: (value, missing) => strict.flag(value, typeof value === 'string' ? false : missing),
};

export const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
export const toMap = (value: unknown): JsonMap => (isJsonMap(value) ? value : {});
