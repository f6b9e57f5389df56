/** Servers write "null" where they have nothing. */
const validate = (text: string) => (text === 'null' ? '' : text);

export const isDigit = (text: string) => /^\d+$/.test(text);

/** Chinese input methods write digits and commas as wide as their characters, and points like the end of a sentence. */
const withNarrowDigits = (text: string) =>
  text.replace(/[０-９．，]/g, (digit) => digit.normalize('NFKC')).replaceAll('。', '.');

/** For fields that take a code or a number to dial, however it is grouped. */
export const digitsOnly = (text: string) => withNarrowDigits(text).replace(/\D/g, '');

/** The first number in a text, of the form that is asked for; the commas between its thousands go. */
const firstNumber = (text: string, form: RegExp) =>
  form.exec(withNarrowDigits(text).replace(/(?<=\d),(?=\d{3}(?!\d))/g, ''))?.[0] ?? '';

/** For fields that take an amount without a fraction: 28.5 is 28 there, and never 285. */
export const wholeNumber = (text: string) => firstNumber(text, /(?<![\d.])\d+/);

/** For fields that take an amount with a decimal point, too. */
export const decimalNumber = (text: string) => firstNumber(text, /\d+\.?\d*|\.\d*/);

/** A mobile number as Taiwan dials it. What is pasted may have spaces, or the country's code. */
export const phoneDigits = (text: string) => digitsOnly(text).replace(/^(00)?8860?(?=9)/, '0');

/** For fields that take other ways to reach somebody, too: a mobile number as it is dialled, all else as it is. */
export function contactOf(text: string): string {
  const phone = phoneDigits(text);
  return /^09\d{8}$/.test(phone) && !text.includes('@') ? phone : text.trim();
}

/**
 * For fields of limited length: what stood there stays, and as much of what is new as there is room for, never half
 * an emoji.
 */
export function limitText(before: string, text: string, most: number): string {
  if (text.length <= most) return text;
  let start = 0;
  while (start < before.length && before[start] === text[start]) start++;
  let end = 0;
  while (end < before.length - start && before.at(-1 - end) === text.at(-1 - end)) end++;
  const added = text.slice(start, Math.max(start, most - end)).replace(/[\uD800-\uDBFF]$/, '');
  return text.slice(0, start) + added + text.slice(text.length - end);
}

/** 0 for everything but plain digits, a sign included. */
export const toInt = (text: string) => (isDigit(text) ? Number(text) : 0);

/** 1234567 becomes 1,234,567; numbers below 1 become 0. */
export function thousandsSeparator(value: number | string): string {
  const text = typeof value === 'number' ? String(value < 1 ? 0 : value) : validate(value);
  return text.replace(/\d{1,3}(?=(\d{3})+(?!\d))/g, '$&,');
}

/** Short form of a count: 999, 1,000, 1.2w, 12w (w: ten thousand). */
export function numberFormat(count: number): string {
  if (count < 1000) return String(count);
  if (count <= 10_000) return thousandsSeparator(count);
  return `${(count / 10_000).toFixed(count <= 100_000 ? 1 : 0)}w`;
}

/** Hides characters 5 to 8 of a phone number; texts below 8 characters stay as they are. */
export const safe = (text: string) => (text.length < 8 ? text : `${text.slice(0, 4)}****${text.slice(8)}`);

/** What two sizes of one picture have in common: its address before the "!". */
export const heroTag = (url: string) => url.split('!', 1)[0]!;
