/*
 * Shows the controller's works in two columns, with a search button in the bar above. Each card
 * gets a wrapper element that is watched for coming into view, so appearances and taps both end in
 * the controller.
 */
import { BasePage, u } from '@atrio/toolkit';
import { NavBar, ScrollingList, WrapperImage, watchAppearance } from '@atrio/widgets';
import { useEffect, useRef } from 'react';
import type { OldWorkModel } from '../../models/work_model';
import { WaterfallFlowSkeleton } from '../../widgets/cards/waterfall_flow_skeleton';
import { WorkListItemWidget2 } from '../../widgets/cards/work_list_item_widget';
import { PanoramicListController } from './panoramic_list_controller';
import css from './panoramic_list_page.module.css';

/**
 * Shared by the list and its skeleton, so that the gaps stay the same when the works take its
 * place.
 */
const space = { gap: u(12), rowGap: u(14) };

/** Homes that one can turn around in. */
export const PanoramicListPage = BasePage({
  name: 'PanoramicListPage',
  binding: () => new PanoramicListController(),
  backgroundColor: 'var(--ground)',
  appBar: (page) => (
    <NavBar
      title="720˚環景"
      actions={
        <button type="button" className={css.search} aria-label="搜尋" onClick={page.onNavigationSearchClick}>
          <WrapperImage name="search/search_icon" size={22} />
        </button>
      }
    />
  ),
  body: (page) => (
    <ScrollingList
      list={page.list}
      columns={2}
      {...space}
      className={css.works}
      skeleton={<WaterfallFlowSkeleton {...space} padding={`${u(24)} ${u(12)}`} />}
    >
      {(work, index) => <Work page={page} work={work} index={index} />}
    </ScrollingList>
  ),
});

type WorkProps = { page: PanoramicListController; work: OldWorkModel; index: number };

function Work({ page, work, index }: WorkProps) {
  const root = useRef<HTMLDivElement>(null);
  // What watchAppearance returns serves as the effect's cleanup and runs on unmount or when page
  // or work changes; another work in the same element is then watched anew. The ref is set before
  // effects run, hence the `!`.
  useEffect(() => watchAppearance(root.current!, () => page.onListItemAppear(work), 0.01), [page, work]);
  return (
    <div ref={root}>
      <WorkListItemWidget2
        index={index}
        model={work}
        onTap={page.onListItemClick}
        onCompanyTap={page.onListItemCompanyClick}
      />
    </div>
  );
}
