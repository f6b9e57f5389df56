/*
 * Shows the articles home owners have written about one company. The controller builds the list
 * from the company in the page's arguments, and UnboxListItem draws each article and handles its
 * own taps, so the page passes no handler down.
 */
import { BaseController, BasePage, u } from '@atrio/toolkit';
import { Bone, RefreshNotifier, ScrollingList, Skeleton, WrapperAppBar } from '@atrio/widgets';
import { UnboxDataItemModel } from './unbox_data_item_model';
import { UnboxListItem } from './unbox_list_item';
import css from './unbox_list_page.module.css';

/**
 * Stays inside this file; the exported class of the same name in unbox_list_controller.ts also
 * loads in onInit and has a tap handler, which this one lacks.
 */
class UnboxListController extends BaseController<'UnboxListPage'> {
  readonly list = new RefreshNotifier({
    path: 'hyperf/companies/:companyId/articles',
    params: { companyId: this.args.companyID },
    item: UnboxDataItemModel,
    pageSize: 10,
  });
}

/** Articles in which home owners show what a company has made of their homes. */
export const UnboxListPage = BasePage({
  name: 'UnboxListPage',
  backgroundColor: '#fff',
  // Made by the page itself, so each binding starts with a list of its own.
  binding: () => new UnboxListController(),
  appBar: () => <WrapperAppBar title="業主開箱" />,
  body: ({ list }) => (
    <ScrollingList list={list} rowGap={u(16)} skeleton={<UnboxSkeleton />} className={css.articles}>
      {(article) => <UnboxListItem article={article} />}
    </ScrollingList>
  ),
});

/**
 * Follows the shape of a row: a round avatar on the left, with name, time, title and pictures
 * beside it.
 */
const UnboxSkeleton = () => (
  <Skeleton count={3}>
    <div className={css.bones}>
      <Bone width={64} height={64} radius={32} />
      <div>
        <Bone width={160} height={24} />
        <Bone width={200} height={24} top={12} />
        <Bone height={32} top={24} />
        <Bone height={200} top={24} radius={8} />
      </div>
    </div>
  </Skeleton>
);
