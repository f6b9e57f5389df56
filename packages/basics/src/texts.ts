/** Servers write "null" where they have nothing. */
const validate = (text: string) => (text === 'null' ? '' : text);

export const isDigit = (text: string) => /^\d+$/.test(text);

/** For fields that take numbers only. */
export const digitsOnly = (text: string) => text.replace(/\D/g, '');

/** A mobile number as Taiwan dials it. What is pasted may have spaces, or the country's code. */
export const phoneDigits = (text: string) => digitsOnly(text).replace(/^8860?(?=9)/, '0');

/** For fields of limited length: the beginning of a text, never with half an emoji at its end. */
export const cutText = (text: string, most: number) => text.slice(0, most).replace(/[\uD800-\uDBFF]$/, '');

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
