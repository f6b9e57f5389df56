/*
 * Draws the push messages as a scrolling column of tappable cards. The list state comes from
 * PushMessages, and a tap goes back to its onListItemClick with the message of that card.
 */
import { Bone, ScrollingList, Skeleton, WrapperCachedNetworkImage } from '@atrio/widgets';
import css from './push_list_view.module.css';
import type { PushMessage, PushMessages } from './push_messages';

/** The push messages so far, as cards. */
export const PushList = ({ pushes }: { pushes: PushMessages }) => (
  <ScrollingList
    list={pushes.list}
    scrollerClassName={css.list}
    skeleton={<CardSkeleton />}
    emptyText="暫無數據"
  >
    {(item) => <Card item={item} onTap={() => pushes.onListItemClick(item)} />}
  </ScrollingList>
);

/**
 * The label is left out when typeName is empty, so no coloured spot without words appears. Its
 * colour is set inline because it comes with each message.
 */
const Card = ({ item, onTap }: { item: PushMessage; onTap: () => void }) => (
  <button type="button" className={css.card} onClick={onTap}>
    <WrapperCachedNetworkImage url={item.coverImg} className={css.cover} background="var(--line)" />
    {item.typeName && <small style={{ backgroundColor: item.tagColor }}>{item.typeName}</small>}
    <strong>{item.title}</strong>
    <time>{item.planTime}</time>
  </button>
);

/**
 * Borrows the card's own class, so the placeholders share its box with the real cards.
 */
const CardSkeleton = () => (
  <Skeleton count={6}>
    <div className={css.card}>
      <Bone height={400} />
      <Bone width={480} height={28} top={24} />
      <Bone width={240} height={24} top={20} />
    </div>
  </Skeleton>
);
