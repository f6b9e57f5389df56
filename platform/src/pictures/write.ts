import letters from './letters.json' with { type: 'json' };

type Letter = [width: number, outline: string];

/** Height of a letter's square in its outline. */
const em = 250;

/**
 * Words as outlines, since the machine that takes the photo may not have their letters. `letters.json` holds
 * those of Noto Sans CJK TC (SIL Open Font License 1.1) that the banners need.
 */
export function write(words: string, x: number, y: number, size: number, weight = 0): string {
  let at = 0;
  const outlines = [...words].map((letter) => {
    const [width, outline] = (letters as unknown as Record<string, Letter>)[letter];
    const path = `<path transform="translate(${Math.round(at)})" d="${outline}"/>`;
    at += width * em;
    return path;
  });
  const place = `translate(${Math.round(x)} ${Math.round(y)}) scale(${(size / em).toFixed(3)})`;
  return `<g transform="${place}" stroke-width="${weight}">${outlines.join('')}</g>`;
}
