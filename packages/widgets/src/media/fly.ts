/** Lets an element that stands at a new place come there from its old one. */
export function fly(element: Element, from: DOMRect) {
  const to = element.getBoundingClientRect();
  if (!from.width || !to.width) return;
  const [x, y] = [
    middle(from.left, from.width, to.left, to.width),
    middle(from.top, from.height, to.top, to.height),
  ];
  const start = `translate(${x}px, ${y}px) scale(${from.width / to.width})`;
  element.animate([{ transform: start }, { transform: 'none' }], { duration: 200, easing: 'ease-in-out' });
}

const middle = (from: number, fromSize: number, to: number, toSize: number) =>
  from + fromSize / 2 - to - toSize / 2;
