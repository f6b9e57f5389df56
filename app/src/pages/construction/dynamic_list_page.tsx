/*
 * Shows one company's building news as a plain scrolling list whose data and taps belong to the
 * controller.
 */
import { BasePage, u } from '@atrio/toolkit';
import { ScrollingList, WrapperAppBar } from '@atrio/widgets';
import { ConstructionDynamicItemWidget } from '../../widgets/company';
import css from './construction.module.css';
import { ConstructionSkeleton } from './construction_skeleton';
import { DynamicListController } from './dynamic_list_controller';

/** News from the homes that one company is building. */
export const DynamicListPage = BasePage({
  name: 'DynamicListPage',
  backgroundColor: '#fff',
  binding: () => new DynamicListController(),
  appBar: () => <WrapperAppBar title="施工動態" />,
  // Unlike the feed of all companies, this one has no order buttons and no handler for a company
  // tap, and its skeleton leaves the company out.
  body: (page) => (
    <ScrollingList list={page.list} rowGap={u(16)} skeleton={<ConstructionSkeleton />} className={css.posts}>
      {(post) => (
        <ConstructionDynamicItemWidget post={post} pageType="company_detail_list" onTap={page.onItemTap} />
      )}
    </ScrollingList>
  ),
});
