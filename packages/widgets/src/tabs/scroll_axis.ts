/** The way in which pages or rows scroll: sideways or up and down. */
export type Axis = 'x' | 'y';

export const offsetOf = (scroller: Element, axis: Axis) =>
  axis === 'x' ? scroller.scrollLeft : scroller.scrollTop;

export const scrollTo = (scroller: Element, axis: Axis, offset: number, behavior: ScrollBehavior) =>
  scroller.scrollTo({ [axis === 'x' ? 'left' : 'top']: offset, behavior });

/** With its fraction, which a hundred pages would add up to half a page. */
export const sizeOf = (scroller: Element, axis: Axis) =>
  Number.parseFloat(getComputedStyle(scroller)[axis === 'x' ? 'width' : 'height']);

/** Which page of a pager is in view; 1.5 is halfway from the second to the third. */
export const pageAt = (pager: Element, axis: Axis) => offsetOf(pager, axis) / sizeOf(pager, axis);
