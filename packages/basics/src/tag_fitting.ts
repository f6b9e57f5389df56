interface TagLines {
  maxWidth: number;
  maxLines: number;
  /** What a tag takes besides its text. */
  tagPadding?: number;
  spacing?: number;
}

/**
 * How many tags, from the first, fit into the lines; `widths` are those of their texts.
 * A tag wider than a line takes one for itself.
 */
export function renderTagsCountWithMaxLines(widths: readonly number[], lines: TagLines): number {
  const { maxWidth, maxLines, tagPadding = 0, spacing = 0 } = lines;
  let line = 1;
  let used = 0;
  for (const [index, width] of widths.entries()) {
    const needed = Math.min(width, maxWidth) + tagPadding;
    if (used && used + spacing + needed > maxWidth) {
      if (line === maxLines) return index;
      line += 1;
      used = 0;
    }
    used += (used && spacing) + needed;
  }
  return widths.length;
}

let pen: OffscreenCanvasRenderingContext2D | null | undefined;

/** Width of a text on one line, in the unit of `size`: design units give design units. */
export function renderWidth(text: string, size: number, weight = 400): number {
  if (typeof OffscreenCanvas === 'undefined') return estimate(text) * size;
  pen ??= new OffscreenCanvas(1, 1).getContext('2d');
  if (!pen) return estimate(text) * size;
  pen.font = `${weight} ${size}px ${globalThis.document ? getComputedStyle(document.body).fontFamily : 'sans-serif'}`;
  return pen.measureText(text).width;
}

/** Where nothing can be drawn: Chinese characters are as wide as high, others about half. */
const estimate = (text: string) => [...text].reduce((sum, each) => sum + (each > '\u2e7f' ? 1 : 0.55), 0);
