import { PageStateRequestError, Spinner } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { Message } from '../../im/message';
import { placeholderText } from '../../im/message_content';
import type { ChatDetailController } from './chat_detail_controller';
import { ChatMessageRow } from './chat_message_row';
import css from './chat_messages.module.css';
import { type MessageGroup, MessageGroups } from './message_groups';
import { NearGroups } from './near_groups';

/** Older messages are asked for when so many pixels of those here are left. */
const nearEnd = 2000;
/** Of a message that was never drawn. Those above the screen may be wrong: all is counted from below. */
const usualHeight = 76;

/** The messages, the newest at the bottom. Only what is near the screen is drawn, however long the chat is. */
export const ChatMessages = observer(({ chat }: { chat: ChatDetailController }) => {
  const { traffic } = chat;
  const { items } = traffic.list;
  const scroller = useRef<HTMLDivElement>(null);
  const [near] = useState(() => new NearGroups());
  const [groups] = useState(() => new MessageGroups());
  const [newest] = items;

  useLayoutEffect(() => near.begin(scroller.current!), [near]);

  const didScroll = () => {
    traffic.setAtEnd(scroller.current!.scrollTop > -usualHeight);
    loadOlder();
  };
  const loadOlder = () => {
    if (!items.length) return;
    const { scrollTop, scrollHeight, clientHeight } = scroller.current!;
    if (scrollHeight - clientHeight + scrollTop < nearEnd) void traffic.loadHistory();
  };
  // A short page of history may leave the end in sight, as does one that didn't come.
  useEffect(() => {
    if (!traffic.hasFailed) loadOlder();
  }, [items.at(-1), traffic.hasFailed]);

  // Whoever writes wants to see it.
  useLayoutEffect(() => {
    if (newest?.sendState === 'sending') scroller.current!.scrollTop = 0;
  }, [newest]);

  // Who reads further up stays there; WebKit doesn't see to it.
  const lowestRow = useRef<Element>(undefined);
  useLayoutEffect(() => {
    const list = scroller.current!;
    const space = list.firstElementChild!.lastElementChild!;
    const row = lowestRow.current;
    if (row?.isConnected && list.scrollTop < -usualHeight && !CSS.supports('overflow-anchor', 'auto'))
      list.scrollTop -= space.getBoundingClientRect().top - row.getBoundingClientRect().bottom;
    lowestRow.current = space.previousElementSibling?.lastElementChild ?? undefined;
  }, [newest]);

  return (
    <>
      <output className={css.announced}>{newest && spoken(newest)}</output>
      <div
        ref={scroller}
        className={css.scroller}
        onScroll={didScroll}
        onTouchMove={chat.writing.onListScroll}
        onWheel={chat.writing.onListScroll}
      >
        <div className={css.messages}>
          {!items.length && traffic.isLoading && <Spinner color="var(--ink4)" className={css.waiting} />}
          {!items.length && !traffic.isLoading && traffic.hasFailed && (
            <div className={css.failed}>
              <PageStateRequestError retry={() => void traffic.catchUp()} />
            </div>
          )}
          {groups
            .of(items)
            .map((group, place) => (
              <Group key={group.key} group={group} chat={chat} near={near} isNewest={place === 0} />
            ))
            .toReversed()}
          <div className={css.space} />
        </div>
      </div>
    </>
  );
});

/** What is read out as it happens: what the peer writes, and that one's own hasn't arrived. */
function spoken({ isOwn, sendState, type, content }: Message): string {
  if (!isOwn) return placeholderText(type, content);
  return sendState === 'late' || sendState === 'failed' ? '尚未送達' : '';
}

type GroupProps = { group: MessageGroup; chat: ChatDetailController; near: NearGroups; isNewest: boolean };

/** Keeps its place and its height while it is far away. */
const Group = memo(({ group, chat, near, isNewest }: GroupProps) => {
  const root = useRef<HTMLDivElement>(null);
  const [isDrawn, setDrawn] = useState(isNewest);
  const height = useRef<number>(undefined);

  useEffect(
    () =>
      near.follow(root.current!, (isWanted) => {
        if (!isWanted) height.current = root.current!.offsetHeight;
        setDrawn(isWanted);
      }),
    [near],
  );

  const { messages } = group;
  if (!isDrawn) {
    return (
      <div
        ref={root}
        className={css.group}
        style={{ height: height.current ?? messages.length * usualHeight }}
      />
    );
  }
  return (
    <div ref={root} className={css.group}>
      {messages.toReversed().map((message) => (
        <ChatMessageRow key={message.localId || message.msgId} message={message} chat={chat} />
      ))}
    </div>
  );
});
