/*
 * Builds the page from a search field and two layers: the scrolling list of works, headed by the
 * hot ones, and the search results laid over it. Works are drawn by the same `Tile` in all three
 * places, and it asks the shared `picked`, so a work ticked in one place is ticked in the others
 * as well. The parts get the controller as `page`, read their state from it and hand taps, touches
 * and text back.
 */
import { BasePage, PageStateEmpty, u, useCover } from '@atrio/toolkit';
import { NavBar, type RefreshNotifier, ScrollingList, WrapperImage, WrapperTextField } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef } from 'react';
import { WorksItem } from '../../widgets/cards/works_item';
import { SendMessageSkeleton } from './send_message_skeleton';
import css from './send_works.module.css';
import { SendWorksCompanyController } from './send_works_company_controller';
import type { WorksBean } from './works_bean';

type PartProps = { page: SendWorksCompanyController };

/** Lets a designer pick works of the company to send; closes with them. */
export const SendWorksCompanyPage = BasePage({
  name: 'SendWorksCompanyPage',
  binding: () => new SendWorksCompanyController(),
  backgroundColor: 'var(--ground)',
  appBar: (page) => (
    <NavBar
      title={`我的作品-${page.companyID}`}
      actions={
        <button type="button" className={css.send} onClick={page.onSendBtnClick}>
          發送
        </button>
      }
    />
  ),
  loading: () => (
    <div className={css.list}>
      <SendMessageSkeleton />
    </div>
  ),
  // The touch handlers sit on the box around both layers, so swipes over the results arrive as
  // well; the controller leaves those out while `isSearching`. At the end of a touch the lifted
  // finger is no longer in `touches`, which is why its position comes from `changedTouches`.
  body: (page) => (
    <div className={css.page}>
      <SearchBox page={page} />
      <div
        className={css.layers}
        onTouchStart={({ touches }) => page.onPointerDown(touches[0].clientY)}
        onTouchEnd={({ changedTouches }) => page.onPointerUp(changedTouches[0].clientY)}
      >
        <Tiles
          page={page}
          list={page.works}
          header={
            <>
              <HotWorks page={page} />
              <h2 className={css.heading}>全部作品</h2>
            </>
          }
        />
        <SearchResults page={page} />
      </div>
    </div>
  ),
});

/**
 * The tap is counted on pointer down anywhere in the box, the icon included, and not when the
 * field gets the focus.
 */
const SearchBox = observer(({ page }: PartProps) => (
  <div className={css.search} onPointerDown={page.onEditTextClick}>
    <WrapperTextField
      value={page.searchText}
      onChanged={page.onEditTextChanged}
      onSubmitted={page.onEditingComplete}
      placeholder="輸入作品名稱快速查找作品～"
      enterKeyHint="search"
      prefixWidget={<WrapperImage name="search/search_icon" size={u(32)} color="#b3b3b3" />}
      className={css.field}
    />
  </div>
));

const HotWorks = observer(({ page }: PartProps) => {
  const works = page.hotWorks.record;
  // Covers both a record that isn't there yet and an empty one. The heading goes with the tiles,
  // so it never stands alone.
  if (!works?.length) return null;
  return (
    <>
      <h2 className={css.heading}>最熱作品</h2>
      <div className={css.grid}>
        {works.map((work) => (
          <Tile key={work.id} page={page} work={work} />
        ))}
      </div>
    </>
  );
});

const SearchResults = observer(({ page }: PartProps) => {
  const results = useRef<HTMLDivElement>(null);
  // Hooks must run in the same order on every render, so this one stands before the early return.
  // `shows` is either `true` or `undefined`, never `false`.
  useCover(results, { shows: page.isSearching || undefined });
  // Only the results are unmounted here. The list of works beneath stays mounted all the while, so
  // it needn't be built again when the search ends.
  if (!page.isSearching) return null;
  return (
    <div ref={results} className={css.results} tabIndex={-1}>
      <Tiles page={page} list={page.found} onRefresh={false} />
    </div>
  );
});

/**
 * `onRefresh` can be left out or be `false`, nothing else; the search results pass `false`.
 */
type TilesProps = PartProps & {
  list: RefreshNotifier<WorksBean>;
  header?: ReactNode;
  onRefresh?: false;
};

/**
 * `page` is taken out for the tiles, and what remains goes to `ScrollingList` as it is.
 */
const Tiles = ({ page, ...list }: TilesProps) => (
  <ScrollingList
    {...list}
    scrollerClassName={css.list}
    columns={2}
    gap="8px"
    rowGap="10px"
    skeleton={<SendMessageSkeleton />}
    empty={<PageStateEmpty />}
  >
    {(work) => <Tile page={page} work={work} />}
  </ScrollingList>
);

/**
 * An observer of its own, so that a tick redraws tiles and not the whole list. `has` is tracked by
 * key: ticking one work touches only the tiles with that id, which may be two when a hot work also
 * stands in the full list.
 */
const Tile = observer(({ page, work }: PartProps & { work: WorksBean }) => (
  <WorksItem
    cover={work.image.url}
    title={work.title}
    label={work.label}
    isSelected={page.picked.has(work)}
    onTap={() => page.onItemClick(work)}
  />
));
