import { toPixels } from '@atrio/toolkit';
import { glide, pullToRefresh } from '@atrio/widgets';
import type { FindStyleController } from './find_style_controller';

type ListElements = {
  scroller: HTMLElement;
  /** All that scrolls, and the picture at its top. */
  content: HTMLElement;
  picture: HTMLElement;
  /** Their scroll margin is the room of the bars. */
  works: HTMLElement;
};

/** In design units. */
const pictureHeight = 802.5;

/** Lets the controller move the list, and a pull enlarge the picture. */
export function followList(elements: ListElements, findStyle: FindStyleController): () => void {
  const { scroller, content, picture, works } = elements;

  const filterOffset = () => works.offsetTop - Number.parseFloat(getComputedStyle(works).scrollMarginTop);

  findStyle.scroll.isPastFilters = () => scroller.scrollTop > filterOffset() - 1;
  let onTheWay: Promise<void> | undefined;
  findStyle.scroll.toFilters = () => {
    // What lies far below isn't shown on the way.
    scroller.scrollTop = Math.min(scroller.scrollTop, filterOffset() + scroller.clientHeight);
    content.inert = true; // a second tap would meet what has moved below the finger
    onTheWay ??= glide(scroller, filterOffset()).finally(() => {
      content.inert = false;
      onTheWay = undefined;
    });
    return onTheWay;
  };

  const stretch = (offset: number, isLetGo: boolean) => {
    content.toggleAttribute('data-let-go', isLetGo);
    content.style.translate = `0 ${offset}px`;
    picture.style.scale = `${1 + (offset * 1.2) / toPixels(pictureHeight)}`;
  };
  return pullToRefresh(scroller, stretch, async () => {});
}
