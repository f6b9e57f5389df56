/** A length in design units, for styles written in code: the design is 750 units wide. */
export const u = (amount: number) => `calc(${amount} * var(--u))`;

/** A length or font size that follows the smaller of the screen's two sides. */
export const r = (amount: number) => `calc(${amount} * var(--r))`;

/** A font size: it also follows the text size that people have set. */
export const sp = (amount: number) => `calc(${amount} * var(--r) * var(--text))`;

let textSize: number | undefined;

/** How much larger than usual texts are, for what is worked out from their width. Read once: lists ask often. */
export const textScale = () =>
  (textSize ??= Number(getComputedStyle(document.documentElement).getPropertyValue('--text')) || 1);

/** Design units as pixels of the phone frame, for gestures and measured layouts. */
export const toPixels = (amount: number) => (amount * screenWidth()) / 750;

/** The phone frame's size; on a phone that is the screen. */
export const screenWidth = () => frame()?.clientWidth ?? 0;
export const screenHeight = () => frame()?.clientHeight ?? 0;

const frame = () => document.getElementById('app');
