import { BasePage, u } from '@atrio/toolkit';
import { Bone, ListView, Skeleton, WrapperAppBar, WrapperEasyRefresh } from '@atrio/widgets';
import { UnboxListController } from './unbox_list_controller';
import { UnboxListItem } from './unbox_list_item';
import css from './unbox_list_page.module.css';

/** Articles in which home owners show what a company has made of their homes. */
export const UnboxListPage = BasePage({
  name: 'UnboxListPage',
  backgroundColor: '#fff',
  binding: () => new UnboxListController(),
  appBar: () => <WrapperAppBar title="業主開箱" />,
  body: (page) => (
    <WrapperEasyRefresh list={page.list}>
      <ListView
        list={page.list}
        rowGap={u(16)}
        skeleton={<UnboxSkeleton />}
        className={css.articles}
        noticeClassName={css.notice}
      >
        {(article) => <UnboxListItem article={article} onTap={page.onListItemTap} />}
      </ListView>
    </WrapperEasyRefresh>
  ),
});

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
