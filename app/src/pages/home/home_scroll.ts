import { toPixels } from '@atrio/toolkit';
import { notificationManager } from '../../ui/notification';
import type { HomeController } from './home_controller';
import { headerShape, headerTravel, maxHeaderHeight } from './home_header_shape';

/** Tells the controller how far the page is scrolled, and lets it move the page. */
export function followScroll(scroller: HTMLElement, home: HomeController): () => void {
  /** Where the header has just gone. */
  const feedTop = () => toPixels(headerTravel + maxHeaderHeight(home.header.hasTopBanner));

  const follow = () => {
    const scrolled = scroller.scrollTop / toPixels(1);
    notificationManager.send('TabSubPageSlide', toPixels(headerShape(scrolled).pageOffset)); // first: who listens may measure the page
    home.scrolled = scrolled;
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
