const longestLink = 2000;

/** The room that somebody typed or scanned the address of; nothing for what is no web address. */
export function roomLink(text: string): URL | undefined {
  const link = text.trim();
  const whole = /^https?:\/\//i.test(link) ? link : `http://${link}`;
  if (whole.length > longestLink) return undefined;
  try {
    return new URL(whole); // a guest's browser may be too old for `URL.canParse`
  } catch {
    return undefined;
  }
}
