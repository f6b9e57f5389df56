/*
 * Draws the cases from the controller's `cases` as a list of tappable rows, with a button for a
 * new one in the header. A tap on a row hands its case to the controller, which closes the page
 * with it; the header button leads to the same end by way of another page.
 */
import { BasePage, u } from '@atrio/toolkit';
import { Bone, NavBar, ScrollingList, Skeleton, WrapperImage } from '@atrio/widgets';
import { SelectionCaseController } from './selection_case_controller';
import css from './selection_case_page.module.css';

/** The homes that the company is building, one of which a post is about. */
export const SelectionCasePage = BasePage({
  name: 'SelectionCasePage',
  backgroundColor: 'var(--ground)',
  binding: () => new SelectionCaseController(),
  appBar: () => <NavBar title="選擇案場" />,
  body: ({ cases, onAddNewCaseTap, onSelectCaseTap }) => (
    <ScrollingList
      list={cases}
      header={
        <button type="button" className={css.add} onClick={onAddNewCaseTap}>
          <WrapperImage name="collection_image_create" size={u(28)} />
          新增案場
        </button>
      }
      rowGap={u(32)}
      className={css.cases}
      skeleton={<CasesSkeleton />}
      emptyText="還沒有案場，請先創建"
    >
      {(site) => (
        <button type="button" className={css.case} onClick={() => onSelectCaseTap(site)}>
          {site.name}
          <span className="ink3">{site.showLabs}</span>
        </button>
      )}
    </ScrollingList>
  ),
});

/**
 * It uses the same two style classes as the real list and its rows. As a const it is set only
 * after `BasePage` has run above, so `body` must not be called before the module is through.
 */
const CasesSkeleton = () => (
  <div className={css.cases}>
    <Skeleton count={4} gap={32}>
      <div className={css.case}>
        <Bone width={240} height={36} />
        <Bone height={32} top={16} />
      </div>
    </Skeleton>
  </div>
);
