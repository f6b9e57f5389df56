/*
 * Builds a 240 by 240 SVG logo as a string from a single number. The seed picks a mark by
 * remainder and a colour pair by remainder plus a small random shift. A mark is a function that
 * returns only inner shapes; `drawLogo` supplies the svg element and the coloured square they lie
 * on.
 */
import { SeededRandom } from './seeded_random';

/**
 * Paper comes first, ink second. The marks take them the other way round, ink before paper.
 */
const pairs = [
  ['#31473f', '#e9dfc9'],
  ['#f3ece0', '#a5603f'],
  ['#2f3540', '#d9b26a'],
  ['#d9c3a5', '#4a362a'],
  ['#f1eee7', '#3d5a6b'],
  ['#7d4a3a', '#f3e2cb'],
  ['#e4e7df', '#5f7a5f'],
  ['#26292b', '#f0ebe2'],
  ['#c9856a', '#fff6ea'],
  ['#f6f0e4', '#2d2a28'],
  ['#8aa09a', '#fbf7ee'],
  ['#3e4c66', '#f0d9b5'],
];

/** Marks made of doors, roofs, windows and light; `ink` draws, `paper` lies under it. */
const marks: ((ink: string, paper: string) => string)[] = [
  (ink, paper) =>
    `<path d="M70 176V112a50 50 0 0 1 100 0V176Z" fill="${ink}"/><path d="M96 176V116a24 24 0 0 1 48 0V176Z" fill="${paper}"/><circle cx="134" cy="146" r="4" fill="${ink}"/>`,
  (ink) =>
    `<path d="M56 122L120 66L184 122M76 110V176H164V110M120 176V138" fill="none" stroke="${ink}" stroke-width="11" stroke-linejoin="round" stroke-linecap="round"/>`,
  (ink, paper) =>
    `<rect x="66" y="66" width="108" height="108" fill="${ink}"/><path d="M66 120H174M120 66V174" stroke="${paper}" stroke-width="8"/><path d="M120 120L174 66V120Z" fill="${paper}" opacity=".55"/>`,
  (ink) =>
    `<circle cx="120" cy="104" r="40" fill="${ink}"/><path d="M56 150H184M70 168H170M88 186H152" stroke="${ink}" stroke-width="9" stroke-linecap="round"/>`,
  (ink) =>
    `<path d="M120 186C120 130 150 84 178 62C186 122 164 160 120 186C84 168 62 138 64 92C96 100 118 130 120 186" fill="${ink}"/>`,
  (ink) =>
    `<g fill="none" stroke="${ink}" stroke-width="10"><rect x="62" y="62" width="76" height="76"/><rect x="102" y="102" width="76" height="76"/></g><path d="M102 102h36v36h-36z" fill="${ink}"/>`,
  (ink) =>
    `<path d="M64 176V84M88 176V64M112 176V84M136 176V64M160 176V84M180 176V104" stroke="${ink}" stroke-width="10" stroke-linecap="round"/>`,
  (ink, paper) =>
    `<circle cx="120" cy="120" r="62" fill="${ink}"/><path d="M58 132C90 104 112 158 146 126C160 112 172 112 182 118C184 160 150 182 120 182S64 164 58 132Z" fill="${paper}" opacity=".8"/>`,
  (ink) =>
    `<path d="M60 180V60H120V120H180V180Z" fill="none" stroke="${ink}" stroke-width="11" stroke-linejoin="round"/><path d="M90 180V150M150 180V150" stroke="${ink}" stroke-width="8"/>`,
  (ink, paper) =>
    `<path d="M62 92H178L160 172H80Z" fill="${ink}"/><path d="M120 92V54" stroke="${ink}" stroke-width="8"/><path d="M92 116H148" stroke="${paper}" stroke-width="7" stroke-linecap="round"/>`,
  (ink) =>
    `<path d="M60 156a60 60 0 0 1 120 0M84 156a36 36 0 0 1 72 0M108 156a12 12 0 0 1 24 0M52 174H188" fill="none" stroke="${ink}" stroke-width="10" stroke-linecap="round"/>`,
];

/**
 * `seed` has to be a whole number from 0 up, because it indexes both arrays by remainder: -1 % 11
 * is -1 in JavaScript, and no mark stands there.
 */
export function drawLogo(seed: number): string {
  const random = new SeededRandom(seed * 71 + 3);
  // Neighbours in a list never share a mark.
  const mark = marks[seed % marks.length];
  // Seed 3 gives 15 or 16, so pair 3 or 4; seed 4 gives 20 or 21, so pair 8 or 9. Neighbouring
  // seeds lie 4 to 6 places apart, so they differ in colours too. The factor 5 shares no divisor
  // with the 12 pairs; if the list grew to a multiple of 5, far fewer pairs would come up.
  const [paper, ink] = pairs[(seed * 5 + random.int(0, 1)) % pairs.length];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240" width="240" height="240"><rect width="240" height="240" fill="${paper}"/>${mark(ink, paper)}</svg>`;
}
