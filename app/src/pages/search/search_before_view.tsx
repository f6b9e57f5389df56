/*
 * Shows what a SearchBefore offers: a loading state, an error with a retry, or the content. The
 * content begins with the recent keywords of this device or, if there are none, with the
 * platform's guesses. Scrolling is written back to isScrolled, which comes out as an attribute for
 * the styles.
 */
import { PageStateLoad, PageStateRequestError, u } from '@atrio/toolkit';
import { ask, Tags, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { ItemAdBanner } from '../../widgets/cards/item_ad_banner';
import { recentKeywords } from './recent_keywords';
import type { SearchBefore } from './search_before';
import type { SearchBeforeData } from './search_before_data';
import css from './search_before_view.module.css';
import { HotBoards } from './search_boards';

type BeforeProps = { before: SearchBefore };

/** From here on the view has scrolled into its grey part, in pixels. */
const greyFrom = 300;

/** What one may look for: recent and hot keywords, an advertisement, the hottest companies and works. */
export const SearchBeforeView = observer(({ before }: BeforeProps) => {
  const { offers } = before;
  // Loading and failure must be dealt with first, since the content below takes offers.record as
  // present.
  if (offers.status === 'loading') return <PageStateLoad />;
  if (offers.status === 'error') return <PageStateRequestError retry={() => void offers.retry()} />;
  return (
    <div
      className={css.page}
      data-scrolled={before.isScrolled || undefined}
      onScroll={({ currentTarget }) => {
        // Runs on every scroll event, but MobX tells observers only of a changed value, so the
        // page is drawn again just when the limit is crossed: 300 gives false, 301 true.
        before.isScrolled = currentTarget.scrollTop > greyFrom;
      }}
    >
      <Content before={before} data={offers.record!} />
    </div>
  );
});

/**
 * Tags gets the hot keywords as plain strings in the order of data.hotKeywords, which lets
 * itemBuilder find isHot by index. Filtering or sorting one without the other would put the flames
 * on the wrong words.
 */
const Content = observer(({ before, data }: BeforeProps & { data: SearchBeforeData }) => {
  // Read from the shared observable object, so a new or cleared keyword changes the section at
  // once, without loading the offers again.
  const { keywords } = recentKeywords;
  return (
    <>
      {keywords.length > 0 ? (
        <section>
          <h2 className={css.title}>
            最近搜尋
            <button type="button" className={css.delete} aria-label="刪除最近搜尋" onClick={askToDelete}>
              <WrapperImage name="search/search_keyword_delete" size={u(36)} />
            </button>
          </h2>
          <Tags tags={keywords} maxLines={2} onTap={before.onKeywordRecentTap} />
        </section>
      ) : (
        <section>
          <h2 className={css.title}>猜你喜歡</h2>
          <Tags tags={data.mayLikeKeywords} maxLines={2} onTap={before.onKeywordGuessTap} />
        </section>
      )}
      <section>
        <h2 className={css.title}>熱門搜尋</h2>
        <Tags
          tags={data.hotKeywords.map(({ keyword }) => keyword)}
          maxLines={2}
          iconWidth={32}
          itemBuilder={(keyword, index) => (
            <span className={css.hot}>
              {data.hotKeywords[index].isHot && <WrapperImage name="icon/icon_fire" size={u(28)} />}
              {keyword}
            </span>
          )}
          onTap={before.onKeywordHotTap}
        />
      </section>
      <ItemAdBanner
        slot={before.banners}
        aspectRatio={50 / 11}
        borderRadius={u(20)}
        className={css.banner}
        onBannerTap={before.onBannerTap}
      />
      <HotBoards before={before} data={data} />
    </>
  );
});

/**
 * Deletes only after a yes. clear() removes the stored copy as well, so a later reset() doesn't
 * bring the keywords back.
 */
async function askToDelete() {
  const content = '確認刪除\n最近搜尋歷史記錄?';
  if (await ask({ content, yes: '是', yesColor: 'var(--danger)', no: '否', isDismissible: true }))
    recentKeywords.clear();
}
