/*
 * Gives each kind of history its scrolling list of entries, along with the placeholders for videos
 * and companies. The views go through Entries, which sets up the list and, in select mode, lays a
 * mark over each entry unless the card has its own place for it. Cards pass their taps to the
 * controller, which decides between ticking and opening. A tick is the entry's own selected field,
 * so no view keeps a selection that could drift from what the picker hands back.
 */
import { CM, heroTag } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import {
  Bone,
  type RefreshNotifier,
  ScrollingList,
  Skeleton,
  WrapperCachedNetworkImage,
  WrapperImage,
  watchAppearance,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useEffect, useRef } from 'react';
import type { OldWorkModel } from '../../models/work_model';
import { CardTap } from '../../widgets/cards/card_tap';
import { CompanyListItemWidget } from '../../widgets/cards/company_list_item_widget';
import { ThemeListItemWidget } from '../../widgets/cards/theme_list_item_widget';
import { ThemeListSkeleton } from '../../widgets/cards/theme_list_skeleton';
import { VideoListItemWidget } from '../../widgets/cards/video_list_item_widget';
import { WaterfallFlowSkeleton } from '../../widgets/cards/waterfall_flow_skeleton';
import { ArticleListItem, ArticleSkeletonWidget } from './article_list_item';
import type { HistoryController } from './history_controller';
import type { HistoryKind } from './history_lists';
import css from './history_views.module.css';
import { HistoryWorksItem } from './history_works_item';

type ViewProps = { history: HistoryController };

/** From where a chat with a company of the history begins. */
const chatFromType = 511;

export const historyViews: Record<HistoryKind, ComponentType<ViewProps>> = {
  // Work is a component and not plain markup, because each entry needs a ref and an effect of its
  // own.
  work: ({ history }) => (
    <Entries history={history} list={history.lists.work} skeleton={<WaterfallFlowSkeleton />} isFlow>
      {(work, index) => <Work history={history} work={work} index={index} />}
    </Entries>
  ),
  // The tap target lies beside the picture in the same box. A picture with an empty label gets a
  // general word, so the target still has a name.
  img: ({ history }) => (
    <Entries history={history} list={history.lists.img} skeleton={<WaterfallFlowSkeleton />} isFlow>
      {(picture, index) => (
        <div className={css.picture} data-hero={heroTag(picture.url)}>
          <WrapperCachedNetworkImage
            url={picture.url}
            aspectRatio={picture.aspectRatio}
            background={CM.randomWithIndex(index)}
          />
          <CardTap label={picture.label || '圖片'} onTap={() => history.imageListSelect(picture)} />
        </div>
      )}
    </Entries>
  ),
  // listSelect is an arrow function held in a field, so it can be passed on bare without losing
  // its this.
  article: ({ history }) => (
    <Entries
      history={history}
      list={history.lists.article}
      skeleton={<ArticleSkeletonWidget />}
      className={css.articles}
      rowGap={32}
    >
      {(article) => <ArticleListItem article={article} onTap={history.listSelect} />}
    </Entries>
  ),
  topic: ({ history }) => (
    <Entries history={history} list={history.lists.topic} skeleton={<ThemeListSkeleton />} mark="inner">
      {(theme) => <ThemeListItemWidget model={theme} onTap={history.listSelect} />}
    </Entries>
  ),
  // The company on a video has a tap of its own, which leads to the company even in select mode;
  // only a tap on the video itself ticks it.
  video: ({ history }) => (
    <Entries
      history={history}
      list={history.lists.video}
      skeleton={<VideoListSkeleton />}
      className={css.videos}
      rowGap={32}
      mark="inner"
    >
      {(video) => (
        <VideoListItemWidget model={video} onTap={history.listSelect} onCompanyTap={history.onCompanyTap} />
      )}
    </Entries>
  ),
  // The card takes the mark as its child, so Entries is told 'none'; otherwise the picker would
  // show two. Only the picker has companies among its kinds, so isSelectMode needn't be asked
  // here.
  company: ({ history }) => (
    <Entries
      history={history}
      list={history.lists.company}
      skeleton={<CompanyListSkeleton />}
      className={css.companies}
      rowGap={32}
      mark="none"
    >
      {(company) => (
        <CompanyListItemWidget model={company} chatFromType={chatFromType} onTap={history.listSelect}>
          <SelectionMark entry={company} />
        </CompanyListItemWidget>
      )}
    </Entries>
  ),
};

type EntriesProps<Item> = ViewProps & {
  list: RefreshNotifier<Item>;
  skeleton: ReactNode;
  /** Two columns of cards. */
  isFlow?: boolean;
  /** Where an entry is ticked: `inner` for rows that reach from edge to edge, `none` for those with a place for it. */
  mark?: 'corner' | 'inner' | 'none';
  /** In design units. */
  rowGap?: number;
  /**
   * Replaces the class that isFlow would bring, rather than joining it.
   */
  className?: string;
  children: (item: Item, index: number) => ReactNode;
};

/**
 * The frame that the kinds have in common. Items must have a selected field, as the mark reads it
 * and the controller's tap turns it over.
 */
function Entries<Item extends { selected: boolean }>(props: EntriesProps<Item>) {
  const { history, list, skeleton, isFlow, mark = 'corner', children } = props;
  // Read in a second step because the defaults hang on isFlow: two columns get a row gap of 14 and
  // css.flow, a single column gets 0 and no class. A value that is passed wins, so the articles
  // have u(32) between them.
  const { rowGap = isFlow ? 14 : 0, className = isFlow ? css.flow : '' } = props;
  return (
    <ScrollingList
      list={list}
      onRefresh={false}
      skeleton={skeleton}
      emptyText="暫無記錄"
      columns={isFlow ? 2 : 1}
      gap={u(14)}
      rowGap={u(rowGap)}
      className={className}
    >
      {(item, index) => (
        <div className={css.entry}>
          {children(item, index)}
          {history.isSelectMode && mark !== 'none' && (
            <div className={css[mark]}>
              <SelectionMark entry={item} />
            </div>
          )}
        </div>
      )}
    </ScrollingList>
  );
}

/** Says whether an entry is ticked; the tap is the entry's own. */
const SelectionMark = observer(({ entry }: { entry: { selected: boolean } }) => (
  <i className={css.mark} data-ticked={entry.selected}>
    {entry.selected && <WrapperImage name="box_selected" alt="已選取" size="100%" />}
  </i>
));

/**
 * Wraps a work's card in an element that can be watched, and tells the history when the work comes
 * into sight.
 */
function Work({ history, work, index }: ViewProps & { work: OldWorkModel; index: number }) {
  const root = useRef<HTMLDivElement>(null);
  // What watchAppearance returns serves as the effect's cleanup, and the watch is set up anew when
  // this place gets another work. The ref is filled by then, as effects run after the element is
  // mounted.
  useEffect(() => watchAppearance(root.current!, () => history.onWorksAppear(work)), [history, work]);
  return (
    <div ref={root}>
      <HistoryWorksItem
        index={index}
        work={work}
        onTap={history.worksListSelect}
        onCompanyTap={history.onCompanyTap}
      />
    </div>
  );
}

/**
 * The gap of 32 is the rowGap of the real list of videos; keep the two equal.
 */
const VideoListSkeleton = () => (
  <Skeleton count={3} gap={32}>
    <div>
      <Bone aspectRatio={16 / 9} />
      <div className={css.bones}>
        <Bone height={28} />
        <Bone width={300} height={28} top={20} />
      </div>
    </div>
  </Skeleton>
);

/**
 * The five widths stand for lines of text of uneven length. They are a fixed list that is never
 * reordered, so the index will do as a key.
 */
const CompanyListSkeleton = () => (
  <Skeleton count={3} gap={18}>
    <div className={css.bones}>
      <div className={css.line}>
        <Bone width={64} height={64} radius={32} />
        <Bone width={200} height={24} />
        <Bone width={100} height={36} radius={18} />
      </div>
      {[300, 400, 400, 200, 600].map((width, index) => (
        <Bone key={index} width={width} height={24} top={16} />
      ))}
      <div className={css.line}>
        <Bone width={384} height={216} radius={8} top={20} />
        <Bone width={384} height={216} radius={8} top={20} />
      </div>
    </div>
  </Skeleton>
);
