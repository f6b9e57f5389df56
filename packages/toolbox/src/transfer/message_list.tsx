/*
 * Shows the room's messages in a list that scrolls to its end when one is added, followed by a
 * notice if the room is closed, still opening, without connection or waiting for its first guest.
 * Both parts observe the same `ChatNotifier`, and the notice's buttons call back into it.
 */
import { hideKeyboard } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useRef } from 'react';
import type { ChatNotifier } from './chat_notifier';
import { MessageView } from './message_item';
import css from './message_list.module.css';
import { useLastingEnd } from './use_lasting_end';

type ChatProps = { chat: ChatNotifier };

/** What has been said, the newest at the end. */
export const MessageList = observer(({ chat }: ChatProps) => {
  const list = useRef<HTMLDivElement>(null);
  const { messageItems, connectState } = chat;

  // `connectState` counts as well as the number of messages, because it can add or remove the
  // notice below them. `scrollHeight` is more than the list can scroll, and the browser stops at
  // the end.
  useEffect(() => {
    list.current!.scrollTo({ top: list.current!.scrollHeight, behavior: 'smooth' });
  }, [messageItems.length, connectState]);
  useLastingEnd(list);

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a tap only puts the keyboard away
    <div ref={list} role="log" className={css.list} onClick={hideKeyboard}>
      {messageItems.map((item) => (
        <MessageView key={item.id} item={item} />
      ))}
      <RoomNotice chat={chat} />
    </div>
  );
});

/** Why nobody gets what is written here, or how the first one comes to the room. */
const RoomNotice = observer(({ chat }: ChatProps) => {
  const { failure, messageItems, links, connectState, room } = chat;
  // The order of these checks matters: a failure comes before the missing room, as a room that
  // couldn't be opened would otherwise seem to be opening still.
  if (failure || (room?.isHost && !room.isOpen)) {
    return (
      <Notice text={failure || '房间已关闭'}>
        <button type="button" onClick={chat.createChatRoom}>
          重新打开
        </button>
      </Notice>
    );
  }
  if (!room) return <Notice text="正在打开房间…" />;
  if (!connectState) {
    // A visited room has no peers until a join succeeds, so having some means that a room was
    // joined and is now silent.
    const why = room.peers.length
      ? '房间没有回应，恢复后会自动连上。'
      : '这里没有传输服务，不能自己开房间，但可以加入其他设备的房间。';
    return (
      <Notice text={why}>
        <button type="button" onClick={() => chat.show('join')}>
          加入房间
        </button>
      </Notice>
    );
  }
  // From here on there is a connection. Links are only of use to a host whom nobody has joined yet
  // and whose list is empty.
  if (!room.isHost || room.peers.length || messageItems.length) return null;
  if (!links.length) return <Notice text="没有连接网络，其他设备无法加入。" />;
  return (
    <Notice text="在其他设备的浏览器中打开链接，即可加入：">
      {links.map((link) => (
        <p key={link} className={css.link}>
          {link}
        </p>
      ))}
    </Notice>
  );
});

const Notice = ({ text, children }: { text: string; children?: ReactNode }) => (
  <div className={css.notice}>
    {text}
    {children}
  </div>
);
