import { Spinner } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ChatDetailController } from './chat_detail_controller';
import css from './chat_list.module.css';
import { ChatMessageRow } from './chat_message_row';
import { type MessageGroup, MessageGroups } from './message_groups';

/** Older messages are asked for when so many pixels of those here are left. */
const nearEnd = 800;

/** The messages, the newest at the bottom. Only what is near the screen is drawn, however long the chat is. */
export const ChatList = observer(({ chat }: { chat: ChatDetailController }) => {
  const { traffic } = chat;
  const { items } = traffic.list;
  const scroller = useRef<HTMLDivElement>(null);
  const [groups] = useState(() => new MessageGroups());
  const [newest] = items;

  const loadOlder = () => {
    if (!scroller.current) return;
    const { scrollTop, scrollHeight, clientHeight } = scroller.current;
    if (scrollHeight - clientHeight + scrollTop < nearEnd) void traffic.loadHistory();
  };
  // A short page of history may leave the end in sight.
  useEffect(loadOlder, [items.length > 0 && items.at(-1)]);

  // Whoever writes wants to see it.
  useLayoutEffect(() => {
    if (newest?.sendState === 'sending') scroller.current?.scrollTo(0, 0);
  }, [newest]);

  if (!items.length && traffic.isLoading) {
    return (
      <div className={css.waiting}>
        <Spinner color="var(--ink4)" />
      </div>
    );
  }
  return (
    <div
      ref={scroller}
      className={css.scroller}
      onScroll={loadOlder}
      onTouchMove={chat.onListScroll}
      onWheel={chat.onListScroll}
    >
      <div className={css.space} />
      {groups.of(items).map((group) => (
        <Group key={group.key} group={group} chat={chat} />
      ))}
    </div>
  );
});

type GroupProps = { group: MessageGroup; chat: ChatDetailController };

/** Keeps its place and its height while it is far away. */
const Group = memo(({ group, chat }: GroupProps) => {
  const root = useRef<HTMLDivElement>(null);
  const [farHeight, setFarHeight] = useState<number>();

  useEffect(() => {
    const observer = new IntersectionObserver(
      ([{ isIntersecting, boundingClientRect }]) => {
        setFarHeight(isIntersecting ? undefined : boundingClientRect.height);
      },
      { root: root.current!.parentElement, rootMargin: '1600px 0px' },
    );
    observer.observe(root.current!);
    return () => observer.disconnect();
  }, []);

  return (
    <div ref={root} className={css.group} style={{ height: farHeight }}>
      {farHeight === undefined &&
        group.messages.map((message) => (
          <ChatMessageRow key={message.localId || message.msgId} message={message} chat={chat} />
        ))}
    </div>
  );
});
