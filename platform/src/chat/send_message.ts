import { refuse } from '../core/api_error';
import { perRun, type Run } from '../core/run';
import type { ChatMessage } from '../world';
import { answerFor } from './answers';
import { chatMessage } from './chat_replies';
import { goneIn, isHere, tell } from './chat_sockets';
import { currentUid, findChat, markRead, openChat, say } from './conversations';
import { companyBehind, isVisitor } from './people';

const types = ['Msg:Txt', 'Msg:Img', 'Msg:Customize'] as const;
const contentLimit = 20_000;

/** Takes a message as a client sent it, and passes it on. */
export function sendMessage(run: Run, from: string, target: string, type: string, content: string) {
  const to = currentUid(run, target);
  const kind = types.find((item) => item === type) ?? refuse('不支援的訊息格式');
  checkPartner(run, from, to);
  const sent = deliver(run, { from, to, type: kind, content: readContent(content) });
  letCompanyAnswer(run, sent);
  return chatMessage(run.world, openChat(run, from, to), sent, from);
}

/** Passes a message on to the receiver and to the sender's other devices. */
export function deliver(run: Run, draft: Parameters<typeof say>[1]): ChatMessage {
  const message = say(run, draft);
  const { from, to } = message;
  const chat = openChat(run, from, to);
  tell(run, to, chatMessage(run.world, chat, message, to));
  const copy = JSON.stringify(chatMessage(run.world, chat, message, from));
  tell(run, from, { type: 'Sys:Sync', content: copy });
  return message;
}

/** Marks what the peer wrote as read, and says so to the peer. */
export function readConversation(run: Run, reader: string, target: string): void {
  const peer = currentUid(run, target);
  const chat = findChat(run.world, reader, peer);
  if (chat && markRead(chat, reader)) {
    tell(run, peer, { type: 'Sys:MsgReaded', from_uid: reader, target_uid: peer });
  }
}

/** Home owners write to companies; companies answer those who have written to them. */
function checkPartner({ world }: Run, from: string, to: string): void {
  const isToCompany = companyBehind(world, to)?.hasChat && !companyBehind(world, from);
  if (!isToCompany && !findChat(world, from, to)) refuse('無法傳送訊息給對方');
}

function readContent(text: string): ChatMessage['content'] {
  if (text.length > contentLimit) refuse('訊息太長了');
  try {
    const content: unknown = JSON.parse(text);
    if (typeof content === 'object' && content && !Array.isArray(content)) return { ...content };
  } catch {
    // refused below
  }
  return refuse('訊息內容不正確');
}

/** Who is about to be answered: a designer reads all that comes at once, and answers once. */
const waiting = perRun(() => new Set<string>());
const pause = { reading: 1500, writing: 3500 };

/**
 * Nobody sits at most of these companies' desks: they read and answer by themselves after a moment, or once it is clear
 * that a designer who has just left doesn't come back.
 */
function letCompanyAnswer(run: Run, { from, to }: Pick<ChatMessage, 'from' | 'to'>): void {
  const company = companyBehind(run.world, to);
  const key = `${from} ${to}`;
  const absence = goneIn(run, to);
  if (!company || absence === Number.POSITIVE_INFINITY || waiting(run).has(key)) return;
  waiting(run).add(key);
  setTimeout(() => isHere(run, to) || readConversation(run, to, from), absence + pause.reading).unref();
  setTimeout(() => {
    waiting(run).delete(key);
    const reader = currentUid(run, from);
    const chat = findChat(run.world, reader, to);
    if (!chat || chat.messages.at(-1)?.from === to) return;
    if (isHere(run, to)) return letCompanyAnswer(run, { from: reader, to });
    readConversation(run, to, reader);
    const text = answerFor(chat, company, isVisitor(reader));
    deliver(run, { from: to, to: reader, type: 'Msg:Txt', content: { content: text, extra: '' } });
  }, absence + pause.writing).unref();
}
