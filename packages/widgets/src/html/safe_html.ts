// What of the platform's HTML may be shown. Everything else is left out: nothing of it runs, loads or leads anywhere.

const textTags =
  'a abbr address article aside b bdi bdo blockquote br caption center cite code col colgroup dd del dfn div dl dt em ' +
  'figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins kbd li main mark ol p pre q rp rt ruby s samp ' +
  'section small span strike strong sub sup table tbody td tfoot th thead time tr u ul var wbr';
const mediaTags = 'audio source video';

export const plainTags: ReadonlySet<string> = new Set(`${textTags} ${mediaTags}`.split(' '));

/** None of these can load anything or lie over something else. */
const styleNames = [
  'background-color',
  'color',
  'font-size',
  'font-style',
  'font-weight',
  'letter-spacing',
  'line-height',
  'list-style-type',
  'text-align',
  'text-decoration-line',
  'vertical-align',
  'white-space',
];

/** Lines that never break would run out of a phone's screen. */
const breaking: Record<string, string> = { nowrap: 'normal', pre: 'pre-wrap' };

/** Reads HTML without running scripts or loading pictures. */
export function parseHtml(html: string): DocumentFragment {
  const template = document.createElement('template');
  template.innerHTML = html;
  return template.content;
}

export const isHidden = (element: Element): boolean => styleOf(element)?.display === 'none';

/** The look that an element asks for itself, as React takes it. */
export function safeStyle(element: Element): Record<string, string> {
  const style = styleOf(element);
  const asked = styleNames.flatMap((name) => {
    const value = style?.getPropertyValue(name);
    return value ? [[camelCase(name), breaking[value] ?? value] as const] : [];
  });
  return Object.fromEntries(asked);
}

/** The address of a picture, a film or a sound; '' for one that could be anything else. */
export function mediaAddress(element: Element): string {
  const address = element.getAttribute('src')?.trim() ?? '';
  // One of the app's own pictures, by the name that it has in every client.
  const [, own] = /^asset:assets\/images\/([\w/]+)\.\w+$/.exec(address) ?? [];
  if (own) return `/assets/images/${own}.webp`;
  if (/^data:image\/[\w.+-]+[;,]/i.test(address)) return address;
  return /^https?:\/\//i.test(address) && URL.canParse(address) ? address : '';
}

const styleOf = (element: Element) =>
  element.hasAttribute('style') ? (element as HTMLElement).style : undefined;

const camelCase = (name: string) => name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase());
