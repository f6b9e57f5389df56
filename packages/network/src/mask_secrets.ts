import { isJsonMap } from './json';

// Dumps show secrets as JSON members (also of JSON inside a text), header lines, address and form fields:
// a name, then ":" or "=", then a quoted text or a plain word.
const name = String.raw`[\w-]*(?:token|password|passwd|pwd|secret|authorization|cookie)[\w-]*|sign|signature|captcha`;
const separator = String.raw`[\\"']*\s*[:=]\s*`;
const quoted = String.raw`(\\*["']).*?(?:(?<!\\)\2|$)`;
const plain = String.raw`(?!(?:null|true|false)\b)(?:Bearer |Basic )?[^\s"'&,;}\]]+`;
const secret = new RegExp(`(?<![\\w-])((?:${name})${separator})(?:${quoted}|${plain})`, 'gim');

/** Cookies go on to the end of their header line. */
const cookieLine = /^([\w-]*cookie: ).*/gim;

/** One-time codes; shorter numbers are the status codes of replies. */
const oneTimeCode = /(?<![\w-])((?:\w+_)?code[\\"']*\s*[:=]\s*[\\"']*)\d{4,}/gi;

/** Takes tokens, signatures, passwords and one-time codes out of a text that is going to be logged or shown. */
export const maskSecrets = (text: string): string =>
  text
    .replace(cookieLine, '$1***')
    .replace(secret, '$1***')
    .replace(oneTimeCode, '$1***')
    .replace(/\bBearer [\w.~+/=-]+/gi, 'Bearer ***');

const secretName = new RegExp(`^(?:${name})$`, 'i');
const isSecret = (name: string, value: unknown) =>
  secretName.test(name) || (/^(?:\w+_)?code$/i.test(name) && /^\d{4,}$/.test(String(value)));

/** The same for what has been decoded: a copy without them. `name` is that of the member it stands under. */
export function maskMembers(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((item) => maskMembers(item, name));
  if (isJsonMap(value))
    return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, maskMembers(member, key)]));
  if (typeof value !== 'string' && typeof value !== 'number') return value;
  if (isSecret(name, value)) return '***';
  return typeof value === 'string' ? maskSecrets(value) : value;
}
