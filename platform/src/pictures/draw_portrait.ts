/*
 * Draws a round-cheeked avatar, a person or sometimes a cat, as a 240 by 240 SVG string.
 * `drawPortrait` opens the svg with its gradient background and closes it; `person` and `cat`
 * return only the shapes in between. One generator is handed through, and each feature is picked
 * from it in turn. An extra pick in the middle would therefore change the features chosen after it
 * for existing seeds.
 */
import { darken, lighten } from './colors';
import { SeededRandom } from './seeded_random';

/**
 * `pick` chooses from these lists, so adding, removing or reordering colours can change portraits
 * for seeds already in use.
 */
const backgrounds = ['#e9cfc0', '#cfdccb', '#c9d8e0', '#eddcae', '#dccfe0', '#e6d9c6', '#b9cfc9', '#e8c4ad'];
const skins = ['#f3cfb1', '#eec2a0', '#e3b08b', '#f6d9c1'];
const hairs = ['#2f2622', '#3d2d25', '#54382a', '#1f1d20', '#6d4a34', '#8d8a88'];
const clothes = ['#5f7d6c', '#b8654a', '#45607a', '#e9e1d3', '#3c3a3d', '#c89c4e', '#8a6f8c', '#d99f92'];

/** A friendly face for people who comment and design; now and then somebody shows a cat instead. */
export function drawPortrait(seed: number): string {
  const random = new SeededRandom(seed * 53 + 11);
  const background = random.pick(backgrounds);
  // The gradient fades from a lightened background colour to the colour itself. The svg element
  // stays open here and is closed in the return below.
  const head = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240" width="240" height="240"><defs><radialGradient id="b" cy=".3" r=".9"><stop stop-color="${lighten(background, 0.45)}"/><stop offset="1" stop-color="${background}"/></radialGradient></defs><rect width="240" height="240" fill="url(#b)"/>`;
  // Only the chosen branch runs, so a cat uses up none of the picks a person would need.
  return `${head}${random.chance(0.1) ? cat(random) : person(random)}</svg>`;
}

/**
 * The picks come first and the markup is put together at the end, because the order of choosing
 * differs from the order of painting: `back` is picked before the glasses but lies beneath
 * everything else.
 */
function person(random: SeededRandom): string {
  const skin = random.pick(skins);
  const hair = random.pick(hairs);
  const shirt = random.pick(clothes);
  const shine = lighten(hair, 0.14);
  // Hair behind the head. The empty string stands twice on purpose of weight: two of the five
  // entries add nothing.
  const back = random.pick([
    '',
    '',
    `<path d="M62 110C56 50 184 50 178 110L186 204H54Z" fill="${darken(hair, 0.2)}"/>`,
    `<path d="M66 112C62 48 178 48 174 112V160C170 178 70 178 66 160Z" fill="${darken(hair, 0.2)}"/>`,
    `<circle cx="120" cy="40" r="24" fill="${hair}"/>`,
  ]);
  // Unlike `back`, this list has no empty entry, so every person has hair on the forehead.
  const fringe = random.pick([
    `<path d="M70 112C60 40 180 40 170 112C164 84 150 76 120 78C92 76 76 84 70 112Z" fill="${hair}"/>`,
    `<path d="M70 116C58 38 186 36 170 116C166 96 158 92 148 88C126 94 92 90 70 116Z" fill="${hair}"/>`,
    `<path d="M70 104C66 36 178 34 170 104C160 92 158 70 120 68C84 70 80 92 70 104Z" fill="${hair}"/>`,
    `<path d="M68 118C56 36 184 36 172 118C168 104 164 96 160 92H82C76 98 72 106 68 118Z" fill="${hair}"/>`,
  ]);
  // The lenses are centred on the eyes at 100 and 140. With radius 14 they end at 114 and 126, and
  // the bridge spans just those 12 units. Moving the eyes means moving the glasses.
  const glasses = random.chance(0.3)
    ? '<g fill="none" stroke="#4a3d36" stroke-width="3"><circle cx="100" cy="118" r="14"/><circle cx="140" cy="118" r="14"/><path d="M114 117h12"/></g>'
    : '';
  // The path ending in Z is a closed shape and gets a light fill as an open smile; the other two
  // stay plain lines. The test on the last letter below relies on this.
  const mouth = random.pick([
    'M106 142Q120 156 134 142',
    'M108 144Q120 152 132 144',
    'M105 141Q120 160 135 141Z',
  ]);
  const collar = random.pick([
    `<path d="M98 186L120 214L142 186" fill="none" stroke="${lighten(shirt, 0.4)}" stroke-width="6"/>`,
    `<path d="M92 190Q120 214 148 190" fill="none" stroke="${darken(shirt, 0.24)}" stroke-width="7"/>`,
    '',
  ]);
  // Painted from back to front: hair behind, shirt, neck, collar and ears, then the face, which
  // covers the inner halves of the ears and the top of the neck. Fringe, eyes, cheeks, mouth and
  // glasses follow on top of it.
  return (
    `${back}<path d="M30 240C34 196 76 186 120 186S206 196 210 240Z" fill="${shirt}"/><path d="M102 152H138V190Q120 206 102 190Z" fill="${darken(skin, 0.1)}"/>${collar}` +
    `<circle cx="70" cy="120" r="9" fill="${darken(skin, 0.06)}"/><circle cx="170" cy="120" r="9" fill="${darken(skin, 0.06)}"/>` +
    `<path d="M70 106C68 54 172 54 170 106C172 148 150 172 120 172S68 148 70 106Z" fill="${skin}"/>${fringe}<path d="M98 68Q118 59 140 66" fill="none" stroke="${shine}" stroke-width="5" stroke-linecap="round" opacity=".7"/>` +
    `<circle cx="100" cy="118" r="4.6" fill="#33261f"/><circle cx="140" cy="118" r="4.6" fill="#33261f"/><ellipse cx="88" cy="136" rx="9" ry="6" fill="#e58f7c" opacity=".35"/><ellipse cx="152" cy="136" rx="9" ry="6" fill="#e58f7c" opacity=".35"/>` +
    `<path d="${mouth}" fill="${mouth.endsWith('Z') ? '#fffaf4' : 'none'}" stroke="#a4563f" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"/>${glasses}`
  );
}

/**
 * The ears belong to the head's outline; the pink inner ears are laid over it. The light in both
 * eyes sits 3 right and 4 up from the centre, so they seem to look the same way.
 */
function cat(random: SeededRandom): string {
  const fur = random.pick(['#d99a5c', '#8f8b88', '#4a403b', '#f1e6d6']);
  // The stripes use this darker fur. The whiskers lighten it again, so they follow the fur colour
  // too.
  const dark = darken(fur, 0.2);
  return (
    `<path d="M50 240C52 200 84 190 120 190S188 200 190 240Z" fill="${fur}"/><path d="M62 108L60 46L102 72H138L180 46L178 108C190 160 160 190 120 190S50 160 62 108Z" fill="${fur}"/>` +
    `<path d="M70 84L69 62L88 74ZM170 84L171 62L152 74Z" fill="#e8a998"/><path d="M112 74h16M108 84h24" stroke="${dark}" stroke-width="6" stroke-linecap="round"/>` +
    '<ellipse cx="94" cy="124" rx="9" ry="11" fill="#2b2320"/><ellipse cx="146" cy="124" rx="9" ry="11" fill="#2b2320"/><circle cx="97" cy="120" r="3" fill="#fff"/><circle cx="149" cy="120" r="3" fill="#fff"/>' +
    `<path d="M113 142h14l-7 8Z" fill="#d97f70"/><path d="M120 150Q112 162 102 156M120 150Q128 162 138 156" fill="none" stroke="#3a2b25" stroke-width="3" stroke-linecap="round"/><path d="M80 146L46 140M80 154L48 160M160 146L194 140M160 154L192 160" stroke="${lighten(dark, 0.3)}" stroke-width="2.4"/>`
  );
}
