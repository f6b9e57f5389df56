// What has been said between two, and what each of them has read and kept.

import { newId } from '../core/new_id';
import { perRun, type Run } from '../core/run';
import type { Chat, ChatMessage, World } from '../world';

/** Visitors who have signed in, with the accounts that took their chats over. */
const successors = perRun(() => new Map<string, string>());

export const currentUid = (run: Run, uid: string): string => successors(run).get(uid) ?? uid;

export const findChat = ({ chats }: World, one: string, other: string): Chat | undefined =>
  chats.find(({ uids }) => uids.includes(one) && uids.includes(other));

export function openChat(run: Run, one: string, other: string): Chat {
  const { world } = run;
  const chat = findChat(world, one, other);
  if (chat) return chat;
  const opened: Chat = { id: newId(run), uids: [one, other], messages: [], deletedUntil: {} };
  world.chats.unshift(opened);
  return opened;
}

type Draft = Pick<ChatMessage, 'from' | 'to' | 'type' | 'content'>;

/** Adds a message; one that is posted twice stands there twice. */
export function say(run: Run, draft: Draft): ChatMessage {
  const message = { ...draft, id: newId(run), isRead: false, sentAt: run.now() };
  openChat(run, draft.from, draft.to).messages.push(message);
  return message;
}

/** Oldest first. */
export function messagesFor({ messages, deletedUntil }: Chat, uid: string): ChatMessage[] {
  const last = deletedUntil[uid];
  return last ? messages.filter(({ id }) => id > last) : messages;
}

export const unreadFor = (chat: Chat, uid: string): number =>
  messagesFor(chat, uid).filter(({ to, isRead }) => to === uid && !isRead).length;

/** Whether there was anything new in it. */
export function markRead(chat: Chat, uid: string): boolean {
  const unread = chat.messages.filter(({ to, isRead }) => to === uid && !isRead);
  for (const message of unread) message.isRead = true;
  return unread.length > 0;
}

/** The conversations of somebody, the most recent first. */
export const chatsOf = ({ chats }: World, uid: string): Chat[] =>
  chats
    .filter((chat) => chat.uids.includes(uid) && messagesFor(chat, uid).length > 0)
    .sort((one, other) => other.messages.at(-1)!.sentAt - one.messages.at(-1)!.sentAt);

export const peerOf = ({ uids: [one, other] }: Chat, uid: string): string => (one === uid ? other : one);

/**
 * After a sign-in: what the visitor has written on this device belongs to the account. Answers with whom there were
 * chats.
 */
export function moveChats(run: Run, visitor: string, user: string): string[] {
  const { world } = run;
  const rename = (uid: string) => (uid === visitor ? user : uid);
  const moved = world.chats.filter(({ uids }) => uids.includes(visitor));
  const peers = moved.map((chat) => peerOf(chat, visitor));
  for (const chat of moved) {
    const target = findChat(world, user, peerOf(chat, visitor));
    for (const message of chat.messages) {
      message.from = rename(message.from);
      message.to = rename(message.to);
    }
    if (!target) {
      chat.uids = [rename(chat.uids[0]), rename(chat.uids[1])];
      continue;
    }
    target.messages = [...target.messages, ...chat.messages].sort((one, other) => one.id - other.id);
    world.chats.splice(world.chats.indexOf(chat), 1);
  }
  successors(run).set(visitor, user);
  return peers;
}
