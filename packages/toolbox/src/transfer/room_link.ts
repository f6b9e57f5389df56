const longestLink = 2000;

/** The room that somebody typed or scanned the address of; nothing for what is no web address. */
export function roomLink(text: string): URL | undefined {
  const link = text.trim();
  const whole = /^https?:\/\//i.test(link) ? link : `http://${link}`;
  return whole.length <= longestLink && URL.canParse(whole) ? new URL(whole) : undefined;
}
