/*
 * Draws the sent opinions as a list in which each one unfolds on a tap. Whether an item is open is
 * its own local state and is lost when it unmounts, while the read status lives in the model. A
 * tap therefore changes the local state and also goes to the controller, whose change to the model
 * takes the notice away.
 */
import { BasePage, u } from '@atrio/toolkit';
import { Bone, NavBar, ScrollingList, Skeleton, useOverflow, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { FeedbackListController, type FeedbackListItemModel } from './feedback_list_controller';
import css from './feedback_list_page.module.css';

/** What the user has written so far, with the answers. */
export const FeedbackListPage = BasePage({
  name: 'FeedbackListPage',
  binding: () => new FeedbackListController(),
  appBar: () => <NavBar title="反饋記錄" />,
  body: ({ list, onListExtend }) => (
    <ScrollingList
      list={list}
      rowGap={u(32)}
      className={css.list}
      skeleton={<RecordsSkeleton />}
      emptyText="暫無反饋"
    >
      {(item) => <FeedbackListItem item={item} onExtend={onListExtend} />}
    </ScrollingList>
  ),
});

type ItemProps = { item: FeedbackListItemModel; onExtend: (item: FeedbackListItemModel) => void };

const FeedbackListItem = observer(({ item, onExtend }: ItemProps) => {
  const { content, postDate, reply, hasNewReply } = item;
  const [isOpen, setIsOpen] = useState(false);
  const text = useRef<HTMLParagraphElement>(null);
  // The last argument is false while the item is open: without the `line2` class nothing is cut
  // off, so a measurement then would say nothing about the folded text.
  const isOverflow = useOverflow(content, text, !isOpen);
  const extend = () => {
    setIsOpen(!isOpen);
    // Called on folding too. The controller returns early unless the reply is still new, so
    // folding sends a request only in such a case as after a failed one.
    onExtend(item);
  };
  return (
    <article className={css.item}>
      {hasNewReply && <strong>收到新回覆</strong>}
      <header>
        我的反饋：<time>{postDate}</time>
      </header>
      <p
        ref={text}
        className={isOpen ? undefined : 'line2'}
        data-answered={(isOpen && reply !== '') || undefined}
      >
        {content}
      </p>
      {isOpen && reply && (
        <>
          <header>回覆：</header>
          <p>{reply}</p>
        </>
      )}
      {(reply || isOverflow) && (
        <button type="button" aria-expanded={isOpen} onClick={extend}>
          {isOpen ? '收起' : '展開'}
          <WrapperImage name={`icon/icon_arrow_${isOpen ? 'up' : 'down'}`} size={u(24)} color="var(--ink3)" />
        </button>
      )}
    </article>
  );
});

const RecordsSkeleton = () => (
  <Skeleton count={8}>
    <div className={css.bones}>
      <Bone width={600} height={20} />
      <Bone width={300} height={20} top={24} />
    </div>
  </Skeleton>
);
