import type { ContentMatch } from '../../models/comment_model';

type TextPart = { text: string; isPhone: boolean };

/** A text cut where the numbers in it begin and end. */
export function cutAtPhones(content: string, { tels, mobiles }: ContentMatch): TextPart[] {
  const found: [start: number, end: number][] = [];
  for (const number of [...tels, ...mobiles].filter(Boolean)) {
    let start = content.indexOf(number);
    while (start >= 0) {
      const end = start + number.length;
      found.push([start, end]);
      start = content.indexOf(number, end);
    }
  }
  // Of numbers that overlap, the first and longest counts; one that touches another stays a text.
  const pairs: number[] = [];
  for (const [start, end] of found.sort((one, other) => one[0] - other[0] || other[1] - one[1])) {
    if (start > (pairs.at(-1) ?? -1)) pairs.push(start, end);
  }
  return [...pairs, content.length].map((end, index) => ({
    text: content.slice(pairs[index - 1] ?? 0, end),
    isPhone: index % 2 === 1,
  }));
}
