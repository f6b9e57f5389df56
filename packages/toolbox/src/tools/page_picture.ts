/**
 * What the app shows now, a pixel for each pixel of the layout. Where the browser lets nobody look, such as in
 * another site's frame, the picture is empty.
 */
export async function pagePicture(page: HTMLElement): Promise<ImageData> {
  const { createContext, domToForeignObjectSvg } = await import('modern-screenshot');
  const isDrawn = (node: Node) => !(node instanceof HTMLElement && node.dataset.covered);
  // Pictures that aren't there yet, such as those further down, aren't waited for; those that are take a moment.
  const context = await createContext(page, { font: false, filter: isDrawn, autoDestruct: true, timeout: 1 });
  context.timeout = 3000;
  const drawing = await domToForeignObjectSvg(context);
  const { width, height } = page.getBoundingClientRect();
  const unreadable = placeParts(page, drawing, isDrawn);

  const image = new Image();
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(new XMLSerializer().serializeToString(drawing))}`;
  await image.decode();
  const canvas = new OffscreenCanvas(width, height).getContext('2d')!;
  canvas.drawImage(image, 0, 0);
  for (const { x, y, width, height } of unreadable) canvas.clearRect(x, y, width, height);
  return canvas.getImageData(0, 0, width, height);
}

/**
 * A drawing can't be scrolled: what is scrolled, or sticks while it is, goes to where the page has it. Answers with
 * the places of what couldn't be copied.
 */
function placeParts(page: HTMLElement, drawing: SVGElement, isDrawn: (node: Node) => boolean): DOMRect[] {
  const origin = page.getBoundingClientRect();
  const unreadable: DOMRect[] = [];
  const shifts: [part: HTMLElement, x: number, y: number][] = [];

  /** `outerX` and `outerY` say how far the parts around this one have been moved. */
  const compare = (original: Element, copy: HTMLElement, outerX: number, outerY: number) => {
    const there = original.getBoundingClientRect();
    const [left, top] = [there.x - origin.x, there.y - origin.y];
    let [x, y] = [outerX, outerY];
    if (isMovedByScrolling(original)) {
      const here = copy.getBoundingClientRect();
      [x, y] = [left - here.x, top - here.y];
      shifts.push([copy, x - outerX, y - outerY]);
    }
    if (!isReadable(copy) && original.checkVisibility({ visibilityProperty: true }))
      unreadable.push(new DOMRect(left, top, there.width, there.height));
    const copies = [...copy.children].filter(({ localName }) => localName !== 'style');
    const originals = [...original.children].filter(isDrawn);
    if (copies.length !== originals.length) return;
    for (const [index, part] of originals.entries()) compare(part, copies[index] as HTMLElement, x, y);
  };

  const desk = document.createElement('div');
  desk.style.cssText = 'position: fixed; inset: 0 auto auto 0; visibility: hidden; pointer-events: none';
  desk.append(drawing);
  document.body.append(desk);
  const sheet = drawing.querySelector('foreignObject')!;
  compare(page, sheet.lastElementChild as HTMLElement, 0, 0);
  desk.remove();

  for (const [{ style, parentElement }, x, y] of shifts) {
    const [across = '0px', down = '0px'] = style.translate.replace('none', '').split(' ').filter(Boolean);
    style.translate = `calc(${across} + ${x}px) calc(${down} + ${y}px)`;
    if (style.position && style.position !== 'static') continue;
    // What is moved would else be painted above what sticks.
    Object.assign(style, { position: 'relative', zIndex: -1 });
    parentElement!.style.isolation = 'isolate';
  }
  const noBars = document.createElement('style');
  noBars.textContent = '* { scrollbar-width: none !important }';
  sheet.prepend(noBars);
  return unreadable;
}

const isMovedByScrolling = (part: Element) =>
  Boolean(part.parentElement?.scrollTop || part.parentElement?.scrollLeft) ||
  getComputedStyle(part).position === 'sticky';

const isReadable = (copy: Element) =>
  !copy.matches('iframe, video') &&
  !(copy instanceof HTMLImageElement && copy.src && !copy.src.startsWith('data:'));
