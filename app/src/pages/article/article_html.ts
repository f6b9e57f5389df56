import { parseHtml } from '@atrio/widgets';

type Anchored = { anchor: string };

/** A heading of an article with the large pictures that follow it. */
export type DirectorySection = Anchored & { name: string; images: (Anchored & { src: string })[] };

export type ArticleHtml = {
  html: DocumentFragment;
  directory: DirectorySection[];
  /** What the directory leads to. */
  anchors: ReadonlyMap<Element, string>;
};

/** Both sides of a picture in the directory are longer. */
const smallSide = 100;

export function readArticle(content: string): ArticleHtml {
  const html = parseHtml(content);
  // The web site hides its cards of works until its own script has filled them.
  for (const card of html.querySelectorAll<HTMLElement>('a.article-work-view')) card.style.display = '';

  const directory: DirectorySection[] = [];
  const anchors = new Map<Element, string>();
  const mark = (element: Element): string => {
    const anchor = `${anchors.size + 1}`;
    anchors.set(element, anchor);
    return anchor;
  };
  for (const element of html.querySelectorAll('h1, h2, img')) {
    if (element.localName !== 'img') {
      const name = element.textContent.trim();
      if (name) directory.push({ name, anchor: mark(element), images: [] });
      continue;
    }
    const src = element.getAttribute('src') ?? '';
    const sides = [element.getAttribute('data-width'), element.getAttribute('data-height')].map(Number);
    const section = directory.at(-1); // none for a picture above the first heading
    if (section && src.startsWith('http') && sides.every((side) => side > smallSide)) {
      section.images.push({ src, anchor: mark(element) });
    }
  }
  return { html, directory, anchors };
}

/** Width by height, where an element says both. */
export function ratioOf(element: Element, prefix = 'data-'): number | undefined {
  const [width, height] = ['width', 'height'].map((side) =>
    Number.parseFloat(element.getAttribute(prefix + side) ?? ''),
  );
  return width > 0 && height > 0 ? width / height : undefined;
}
