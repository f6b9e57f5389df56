/*
 * Draws both halves of the guide from the one record in strategy.guide. The directory has a button
 * for each entry, the right side a section, and both run through sectionList, so an entry and its
 * section share one index. A tap on an entry glides to the section at that index, and the entry at
 * strategy.sections.index is marked as current. Items report when they appear, and the controller
 * passes each name on once.
 */
import { PageStateEmpty, PageStateRequestError, u } from '@atrio/toolkit';
import { Bone, ItemAppear, Skeleton, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import type { StrategyListModel } from '../../models/strategy_list_model';
import type { StrategyController } from './strategy_controller';
import type { StrategyGuide, StrategySection } from './strategy_guide';
import css from './strategy_lists.module.css';

type StrategyProps = { strategy: StrategyController };

/** The directory: groups with their entries. */
export const StrategyLeftList = observer(({ strategy, ref }: StrategyProps & { ref: Ref<HTMLElement> }) => {
  // Without a record both lists are empty, but the nav is still rendered: linkLists takes this
  // element when the page is mounted and needs it to be there.
  const { groupList = [], sectionList = [] } = strategy.guide.record ?? {};
  return (
    <nav ref={ref} className={css.directory} aria-label="攻略目錄">
      {groupList.map((group, groupIndex) => (
        <section key={group.id}>
          <h2 className={css.group}>
            <WrapperCachedNetworkImage
              url={group.cover_img.url}
              className={css.icon}
              background="var(--line)"
            />
            {group.name}
          </h2>
          {sectionList.map((section, index) => {
            // Skips other groups' entries here instead of filtering them out first, so that index
            // counts through the whole guide. With groups of 3 and 2 entries, the second group's
            // first button has index 3 but entryIndex 0; glideTo and aria-current need the 3.
            if (section.groupIndex !== groupIndex) return null;
            return (
              <button
                key={section.entryIndex}
                type="button"
                className={css.entry}
                aria-current={index === strategy.sections.index}
                onClick={() => strategy.onStrategySecondTap(index, section)}
              >
                {section.title}
              </button>
            );
          })}
        </section>
      ))}
    </nav>
  );
});

/** What belongs to the directory, or what became of it. */
export const StrategyRightList = observer(({ strategy }: StrategyProps) => {
  // The record comes first: once there is one it stays on view, even if hasFailed is true. Without
  // one, a failure offers onRetry, which also loads the banners again if there are none.
  const { record: guide, hasFailed } = strategy.guide;
  if (!guide) return hasFailed ? <PageStateRequestError retry={strategy.onRetry} /> : <StrategySkeleton />;
  if (!guide.groupList.length) return <PageStateEmpty text="沒有符合條件的內容" />;
  // The sections must be direct children of the page's items element, with nothing before or
  // between them: linkLists reads offsetTop by position, so an additional element would shift the
  // indexes after it.
  return <StrategyItems strategy={strategy} guide={guide} />;
});

/** A section for each entry of the directory. */
const StrategyItems = ({ strategy, guide }: StrategyProps & { guide: StrategyGuide }) =>
  guide.sectionList.map((section) => (
    <section
      key={`${section.groupIndex}-${section.entryIndex}`}
      className={css.section}
      aria-label={section.title}
    >
      {section.children.map((item) => (
        <ItemAppear key={item.id} item={item} onAppear={() => strategy.onItemAppear(item)}>
          <StrategyRightListItem strategy={strategy} section={section} item={item} />
        </ItemAppear>
      ))}
    </section>
  ));

type ItemProps = StrategyProps & { section: StrategySection; item: StrategyListModel };

/**
 * The item and its labels share one handler. A label passes itself with the item's section, so its
 * tap is reported under the section's title and the label's own name.
 */
const StrategyRightListItem = ({ strategy, section, item }: ItemProps) => {
  // The count is compared with 1 below, not just tested for truth, since React would print a bare
  // 0.
  const { article_count: articleCount, cover_img: cover } = item.source;
  return (
    <article className={css.item}>
      <button type="button" className={css.top} onClick={() => strategy.onStrategyThirdTopTap(item, section)}>
        <WrapperCachedNetworkImage url={cover.url} className={css.cover} />
        <span className={css.texts}>
          <b className="line1">{item.name}</b>
          <span className={`${css.description} line2`}>{item.description}</span>
          {articleCount >= 1 && (
            <span className={css.count}>
              {articleCount}篇
              <WrapperImage name="icon/icon_arrow_right" size={u(24)} color="currentcolor" />
            </span>
          )}
        </span>
      </button>
      {item.children.length > 0 && (
        <div className={css.labels}>
          {item.children.map((label) => (
            <button
              key={label.id}
              type="button"
              className={css.label}
              onClick={() => strategy.onStrategyThirdTopTap(label, section)}
            >
              <span>{label.name}</span>
              <WrapperImage name="icon/icon_arrow_right" size={u(20)} color="currentcolor" />
            </button>
          ))}
        </div>
      )}
    </article>
  );
};

/**
 * Uses the item's own classes, so changes to those styles reach the placeholder too.
 */
const StrategySkeleton = () => (
  <div className={css.skeleton}>
    <Skeleton count={3}>
      <div className={css.item}>
        <div className={css.top}>
          <Bone width={195} height={140} radius={12} />
          <span className={css.texts}>
            <Bone width={240} height={28} top={8} />
            <Bone width={240} height={28} top={16} />
          </span>
        </div>
        <div className={css.labels}>
          <Bone height={64} radius={8} />
          <Bone height={64} radius={8} />
        </div>
      </div>
    </Skeleton>
  </div>
);
