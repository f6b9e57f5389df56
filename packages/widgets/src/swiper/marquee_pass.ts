/** The text's end stops this far inside the line. */
const endGap = 10;

/** How a text moves that is longer than its line: how far, and in how many milliseconds. None that fits. */
export function marqueePass(textWidth: number, lineWidth: number, speed: number) {
  if (textWidth <= lineWidth) return undefined;
  if (speed <= 0) throw new Error('marquee_text speed value must be greater than 0');
  return {
    distance: textWidth - lineWidth + endGap,
    duration: Math.floor((textWidth / (speed * 1.72)) * 1000),
  };
}
