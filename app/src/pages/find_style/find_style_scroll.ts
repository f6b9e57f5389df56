import { toPixels } from '@atrio/toolkit';
import { glide, pullToRefresh } from '@atrio/widgets';
import { autorun } from 'mobx';
import type { FindStyleController } from './find_style_controller';

type ListElements = {
  scroller: HTMLElement;
  /** All that scrolls, and the picture at its top. */
  content: HTMLElement;
  picture: HTMLElement;
  /** As long as it passes the upper edge the bars fade in. */
  fade: HTMLElement;
  /** Their scroll margin is the room of the bars. */
  works: HTMLElement;
};

/** In design units. */
const pictureHeight = 802.5;

/** Tells the controller how far the list has come, lets it move the list, and lets a pull enlarge the picture. */
export function followList(elements: ListElements, findStyle: FindStyleController): () => void {
  const { scroller, content, picture, fade, works } = elements;

  const follow = () => {
    const progress = (scroller.scrollTop - fade.offsetTop) / fade.offsetHeight;
    findStyle.onListScroll(Math.max(0, Math.min(progress, 1)));
  };
  const filterOffset = () => works.offsetTop - Number.parseFloat(getComputedStyle(works).scrollMarginTop);

  findStyle.list.isPastFilters = () => scroller.scrollTop > filterOffset() - 1;
  let onTheWay: Promise<void> | undefined;
  findStyle.list.toFilters = () => {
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
  const endPulling = pullToRefresh(scroller, stretch, async () => {});
  scroller.addEventListener('scroll', follow, { passive: true });
  return () => {
    endPulling();
    scroller.removeEventListener('scroll', follow);
  };
}

/** Keeps a style or a CSS variable of an element up to date without drawing the element anew. */
export const keepStyle = (element: HTMLElement, name: string, value: () => number) =>
  autorun(() => element.style.setProperty(name, String(value())));
