// Dumps show secrets as JSON members (also of JSON inside a text), header lines, address and form fields:
// a name, then ":" or "=", then a quoted text or a plain word.
export const secretNames = String.raw`[\w-]*(?:token|password|passwd|pwd|secret|authorization|cookie)[\w-]*|sign|signature|captcha`;
const separator = String.raw`[\\"']*\s*[:=]\s*`;
const quoted = String.raw`(\\*["']).*?(?:(?<!\\)\2|$)`;
const plain = String.raw`(?!(?:null|true|false)\b)(?:Bearer |Basic )?[^\s"'&,;}\]]+`;
const secret = new RegExp(`(?<![\\w-])((?:${secretNames})${separator})(?:${quoted}|${plain})`, 'gim');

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
