import type { ContentMatch } from '../../models/comment_model';

type TextPart = { text: string; isPhone: boolean };

/** A text cut where the numbers in it begin and end. */
export function cutAtPhones(content: string, { tels, mobiles }: ContentMatch): TextPart[] {
  const edges = new Set<number>();
  for (const number of [...tels, ...mobiles].filter(Boolean)) {
    let start = content.indexOf(number);
    while (start >= 0) {
      const end = start + number.length;
      edges.add(start).add(end);
      start = content.indexOf(number, end);
    }
  }
  // Numbers that touch share an edge: the last one then has no partner.
  const sorted = [...edges].sort((one, other) => one - other);
  const pairs = sorted.slice(0, sorted.length - (sorted.length % 2));
  return [...pairs, content.length].map((end, index) => ({
    text: content.slice(pairs[index - 1] ?? 0, end),
    isPhone: index % 2 === 1,
  }));
}
