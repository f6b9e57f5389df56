/*
 * Draws one scrolling list under a bar of tabs, both fed by the `WorkListController` that the page
 * creates. The bar takes its names and its index from the controller and hands a tap back to it.
 * The list mixes two kinds of item, and the class of each one decides which widget draws it.
 */
import { BasePage, u } from '@atrio/toolkit';
import {
  Bone,
  RoundTabIndicator,
  ScrollingList,
  Skeleton,
  WrapperAppBar,
  WrapperTabBar,
} from '@atrio/widgets';
import { VideoModel } from '../../models/video_model';
import { WorkListController } from './work_list_controller';
import { WorkListItem, WorkVideoItem } from './work_list_item';
import css from './work_list_page.module.css';

/** All works and videos of one company, a kind at a time. Those of all companies are on the `WorksListPage`. */
export const WorkListPage = BasePage({
  name: 'WorkListPage',
  backgroundColor: '#fff',
  binding: () => new WorkListController(),
  appBar: () => <WrapperAppBar title="設計作品" />,
  // The two handlers are taken off the controller and called without it, so they have to be bound
  // to it already.
  body: ({ workTabs, tabIndex, workList, onWorkClassTabBarTap, onListItemTap }) => (
    <div className={css.page}>
      <WrapperTabBar
        tabs={workTabs.map(({ name }) => name)}
        index={tabIndex}
        onTap={onWorkClassTabBarTap}
        isScrollable
        indicator={<RoundTabIndicator width={50} height={6} />}
        className={css.tabs}
      />
      <ScrollingList list={workList} rowGap={u(32)} skeleton={<WorksSkeleton />} className={css.works}>
        {(item) =>
          item instanceof VideoModel ? (
            <WorkVideoItem video={item} onTap={onListItemTap} />
          ) : (
            <WorkListItem work={item} onTap={onListItemTap} />
          )
        }
      </ScrollingList>
    </div>
  ),
});

/**
 * Three placeholders in the same `css.works` frame and with the same gap of 32 as the list itself.
 */
const WorksSkeleton = () => (
  <div className={css.works}>
    <Skeleton count={3} gap={32}>
      <div>
        <Bone aspectRatio={16 / 9} radius={10} />
        <Bone width={480} height={32} top={24} />
        <Bone width={320} height={28} top={20} />
      </div>
    </Skeleton>
  </div>
);
