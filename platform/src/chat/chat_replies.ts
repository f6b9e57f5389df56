/*
 * Turns stored chats into the flat objects that clients receive: one builder makes a single
 * message, the other a row of the conversation list. Both write from the reader's side, so one
 * message gives different flags to its sender and its receiver. Neither changes the world; names
 * and pictures are looked up anew on each call.
 */
import { dayAndTime } from '../replies/taiwan_time';
import type { Chat, ChatMessage, World } from '../world';
import { messagesFor, peerOf, unreadFor } from './conversations';
import { personBehind } from './people';

/** A message as its reader gets it, in lists and over the socket. */
export function chatMessage(world: World, chat: Chat, item: ChatMessage, reader: string) {
  const from = personBehind(world, item.from);
  const time = dayAndTime(item.sentAt);
  return {
    id: item.id,
    app_id: 1,
    msg_id: `msg-${item.id}`,
    from_uid: item.from,
    target_uid: item.to,
    conversation: `${chat.id}`,
    type: item.type,
    nickname: from.nickname,
    send_time: time,
    invisible: '0',
    created_at: time,
    updated_at: time,
    from_user: from,
    content: item.content,
    status: 1,
    arrivals_callback: 0,
    message_direction: item.from === reader ? 1 : 0,
    push: 1,
    del_status: 0,
    muted: 0,
    read: item.isRead ? 1 : 0,
    is_deleted: 0,
  };
}

/** A row of the conversation list. */
export function conversation(world: World, chat: Chat, reader: string, isOnline: boolean) {
  // The `!` needs a chat in which this reader still sees a message. `chatsOf` drops the others, so
  // pass its results here.
  const last = messagesFor(chat, reader).at(-1)!;
  const unread = unreadFor(chat, reader);
  return {
    ...personBehind(world, peerOf(chat, reader)),
    last_message: { type: last.type, content: last.content },
    conversation: `${chat.id}`,
    remark: '',
    last_time: dayAndTime(last.sentAt),
    new_msg_count: unread,
    unread_count: unread,
    is_sticked: 0,
    is_muted: 0,
    is_online: isOnline ? 1 : 0,
    is_deleted: 0,
    last_contacted_at: dayAndTime(last.sentAt),
    update_at: dayAndTime(last.sentAt),
  };
}
