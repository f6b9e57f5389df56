import { toPixels } from '@atrio/toolkit';
import { glide } from '@atrio/widgets';
import type { CompanyDetailsController } from './company_details_controller';

type CompanyElements = { scroller: HTMLElement; appBar: HTMLElement; tabBar: HTMLElement };

/** Where a tab leads when its own section isn't there. */
const nextBest: Record<string, string> = { 作品: '影音', 團隊: '獲獎' };

/** How much of the bars can be seen, from 0 to 1, once so many pixels are scrolled. */
export function barsShownAt(scrolled: number, headerHeight: number, unit: number): number {
  const start = headerHeight / 2;
  return Math.min(Math.max((scrolled - start) / (start - 60 * unit), 0), 1);
}

/** Lets the bars come as the page scrolls, and the tabs and the sections follow each other. */
export function followScroll(elements: CompanyElements, company: CompanyDetailsController): () => void {
  const { scroller, appBar, tabBar } = elements;
  const closing = new AbortController();
  const { signal } = closing;
  let shown = 0;
  let isGliding = false;

  const find = (title: string) => scroller.querySelector(`[data-section="${title}"]`);
  const sectionOf = (title: string) => find(title) ?? find(nextBest[title] ?? '');
  /** Pixels between a section and its place under the bars. */
  const distance = (title: string) =>
    (sectionOf(title)?.getBoundingClientRect().top ?? Number.POSITIVE_INFINITY) -
    tabBar.getBoundingClientRect().bottom -
    6;

  const follow = () => {
    const section = company.moduleTitles.findLastIndex((title) => distance(title) < 50);
    const now = barsShownAt(scroller.scrollTop, (scroller.clientWidth * 9) / 16, toPixels(1));
    if (now !== shown) {
      shown = now;
      for (const bar of [appBar, tabBar]) bar.style.setProperty('--shown', String(now));
      tabBar.inert = now < 0.8;
    }
    if (!isGliding) company.enterSection(Math.max(section, 0));
  };

  company.scrollToSection = async (title) => {
    const way = distance(title === '基礎資訊' ? '整屋費用' : title);
    if (!Number.isFinite(way)) return;
    isGliding = true;
    const end = scroller.scrollHeight - scroller.clientHeight;
    await glide(scroller, Math.min(scroller.scrollTop + way, end), signal);
    isGliding = false;
  };

  scroller.addEventListener('scroll', follow, { passive: true, signal });
  return () => closing.abort();
}
