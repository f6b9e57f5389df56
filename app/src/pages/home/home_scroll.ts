import { toPixels } from '@atrio/toolkit';
import { notificationManager } from '../../ui/notification';
import type { HomeController } from './home_controller';
import { headerShape, headerTravel, maxHeaderHeight } from './home_header_shape';

type HomeElements = { scroller: HTMLElement; header: HTMLElement; cover: HTMLElement };

/** Shapes the header by how far the page is scrolled, and lets the controller move the page. */
export function followScroll({ scroller, header, cover }: HomeElements, home: HomeController): () => void {
  const headerHeight = () => maxHeaderHeight(home.header.hasTopBanner);
  /** Where the header has just gone. */
  const feedTop = () => toPixels(headerTravel + headerHeight());
  let shown = 0;

  const follow = () => {
    const unit = toPixels(1);
    const { travelled, folded, pageOffset } = headerShape(scroller.scrollTop / unit);
    notificationManager.send('TabSubPageSlide', pageOffset * unit); // first: who listens may measure the page
    if (travelled !== shown) {
      shown = travelled;
      header.style.setProperty('--travelled', `${travelled * unit}px`);
      header.style.setProperty('--folded', `${folded * unit}px`);
    }
    cover.style.opacity = String(Math.min(pageOffset / headerHeight(), 1));
  };

  /** What lies far below isn't shown on the way. */
  home.scroller.toTop = () => {
    const near = 2 * scroller.clientHeight;
    if (scroller.scrollTop > near) scroller.scrollTop = near;
    scroller.scrollTo({ top: 0, behavior: 'smooth' });
  };
  home.scroller.toFeed = () => {
    scroller.scrollTop = Math.min(scroller.scrollTop, feedTop());
  };
  home.scroller.isInFeed = () => scroller.scrollTop > feedTop() + 1; // the browser rounds to whole pixels

  scroller.addEventListener('scroll', follow, { passive: true });
  return () => scroller.removeEventListener('scroll', follow);
}
