/*
 * Draws the buttons that float over an article and decides which of them are there: quotation,
 * designer, directory and the way back to the top. The kind of article, its company and the scroll
 * state of the controller settle this. Choosing from the directory opens a page that answers with
 * an anchor, and the scroller then glides to the element that bears it.
 */
import { toPixels } from '@atrio/toolkit';
import { Floats, glide, ItemAppear, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect, useState } from 'react';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import css from './article_floats.module.css';
import type { DirectorySection } from './article_html';
import type { SectionProps } from './article_sections';
import { DesignerButton } from './designer_button';

type ArticleFloatsProps = SectionProps & {
  /**
   * Must come from the same parse as the drawn text, or its anchors lead to other places.
   */
  directory: DirectorySection[];
  scroller: RefObject<HTMLDivElement | null>;
};

/** What floats over an article. */
export const ArticleFloats = observer(({ article, directory, scroller }: ArticleFloatsProps) => {
  const { detail, scroll } = article;
  // A hook has to run on every draw, so the condition is passed in and not put around it.
  const isOverCompany = useIsOverCompany(scroller, detail.isUnboxing && detail.hasCompany);
  const openDirectory = async () => {
    const anchor = await article.onFloatBtnDirectoryTap(directory);
    // Closing the directory without a choice leaves no anchor that matches, so there is no target
    // and the article stays where it is.
    const target = scroller.current?.querySelector(`[data-anchor="${anchor}"]`);
    if (target) void glide(scroller.current!, placeOf(target, scroller.current!));
  };
  return (
    <Floats>
      <ItemAppear
        item={article}
        className={css.quotation}
        onAppear={() => FirebaseEventV2.articleDetailElementExpose('算報價_懸浮')}
      >
        <button type="button" aria-label="算報價" onClick={article.onFloatBtnQuotationTap}>
          <WrapperImage name="quotation/quotation_float" width="100%" />
        </button>
      </ItemAppear>
      {!detail.isUnboxing && detail.hasCompany && (
        <div className={css.designer}>
          <DesignerButton
            isEnabled={detail.company.isOpenMessage}
            isCompact={scroll.hasScrolled}
            onTap={() => article.onFindDesignTap('float')}
          />
        </div>
      )}
      {detail.isUnboxing && directory.length > 0 && (
        <button
          type="button"
          className={`${css.directory} ${isOverCompany ? css.aside : ''}`}
          aria-label="目錄"
          onClick={openDirectory}
        >
          <WrapperImage name="unboxing/unbox_directory" size="100%" />
        </button>
      )}
      {scroll.showBackTop && (
        <button
          type="button"
          className={css.backTop}
          data-unbox={detail.isUnboxing}
          aria-label="回到頂部"
          onClick={() => glide(scroller.current!, 0)}
        >
          <WrapperImage name="article/article_to_top" size="100%" />
        </button>
      )}
    </Floats>
  );
});

/** Where the button of the directory is, in design units from the lower edge. */
const place = { from: 190, to: 270 };

/** Whether the company's card, with its own button, is where that floats: then it makes way. */
function useIsOverCompany(scroller: RefObject<HTMLDivElement | null>, hasCard: boolean): boolean {
  // With a card expected the button starts aside, until the observer first reports.
  const [isOver, setIsOver] = useState(hasCard);
  useEffect(() => {
    // React sets refs before it runs effects, so the scroller is there.
    const root = scroller.current!;
    const card = hasCard && root.querySelector('[data-company]');
    if (!card) return;
    // The margins cut the view down to the strip of the button. At one pixel per unit and a height
    // of 800, top is 800 - 270 = 530 and 190 goes off below, which leaves the strip from 530 to
    // 610.
    const top = root.clientHeight - toPixels(place.to);
    // Several changes may arrive together; the last entry is the newest.
    const sight = new IntersectionObserver((entries) => setIsOver(entries.at(-1)!.isIntersecting), {
      root,
      rootMargin: `${-top}px 0px ${-toPixels(place.from)}px`,
    });
    sight.observe(card);
    return () => sight.disconnect();
  }, [scroller, hasCard]);
  return isOver;
}

/** Where an element stands right below the app bar. */
function placeOf(element: Element, scroller: HTMLElement): number {
  // For a scrollTop of 500, an element 300 below the scroller's edge and a padding of 60, this
  // gives 500 + 300 - 60 = 740. The scroller's style must set scroll-padding-top as a length,
  // since 'auto' would make NaN.
  const below = element.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
  return scroller.scrollTop + below - Number.parseFloat(getComputedStyle(scroller).scrollPaddingTop);
}
