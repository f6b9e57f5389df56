import { clock, formatDate, parseDate } from '@atrio/basics';
import type { ImBaseModel } from '@atrio/larkpost_sdk';
import { type JsonMap, loose } from '@atrio/network';
import { rested } from '@atrio/toolkit';
import { observable, reaction } from 'mobx';
import { formClient, optionV2, quietly } from '../network';
import { onSignOut, onUserChange, userInfoManager } from '../user';
import { imManager } from './im_manager';
import { Message } from './message';
import { MessageList } from './message_list';
import { outbox } from './outbox';

const known = ['Msg:Txt', 'Msg:Img', 'Msg:Customize'];
/** Older messages wait so many milliseconds for the end of a scroll: to add them makes a frame late. */
const patience = 1000;
/** Many messages may come at once: they are read together. */
const readingTime = 200;
/** A chat on the screen that got no answer asks again after so many milliseconds. */
const retryTime = 15_000;

/** The end of each chat that was open before, so that it is there at once the next time. */
const lastSeen = new Map<string, readonly Message[]>();
const lastSeenLength = 30;
onUserChange(() => lastSeen.clear());

export const forgetChat = (uid: string) => void lastSeen.delete(uid);

/** What is said in one chat: older and missed messages, new ones, and one's own on their way. */
export class ChatTraffic {
  readonly list = new MessageList();
  @observable accessor isLoading = false;
  /** The last question wasn't answered. */
  @observable accessor hasFailed = false;
  /** There is nothing older. */
  @observable accessor noMoreHistory = false;
  /** The service's id of the chat. */
  private conversation = '';
  /** The chat is on the screen. */
  private isInSight = true;
  /** So are its last messages: what arrives counts as read. */
  private isAtEnd = true;
  /** Something was seen that the service doesn't know to be read. */
  private hasUnread = false;
  /** Nothing that was said until then is missing. One's own messages don't count: they get out through any gap. */
  private knownUntil = '';
  /** Nothing has been missed on this connection. */
  private isComplete = false;
  /** A new connection came about while something was loading. */
  private isBehind = false;
  private stopReading = () => {};
  private stopRetry = () => {};

  constructor(
    public targetUid: string,
    private readonly onPeerMessage: (message: Message, frame: ImBaseModel) => void = () => {},
  ) {}

  /** Follows the chat until the answer is called. */
  follow(): () => void {
    const ends = [
      imManager.listen((frame) => this.receive(frame)),
      imManager.onConnect(() => {
        this.isComplete = false;
        void this.catchUp();
      }),
      reaction(() => imManager.movedChats, this.startAnew),
      // Also what an earlier run has left: it may be found only now.
      reaction(
        () => outbox.of(this.targetUid),
        (unsent) => this.list.add(unsent.toReversed()),
      ),
      reaction(
        () => this.list.items.map(({ sendState }) => sendState).join(),
        () => this.list.settle(),
      ),
      onSignOut(() => {
        this.list.clear();
        this.knownUntil = '';
      }),
    ];
    this.list.add([...outbox.of(this.targetUid).toReversed(), ...(lastSeen.get(this.targetUid) ?? [])]);
    void this.catchUp();
    return () => {
      for (const end of ends) end();
      this.setInSight(false);
      const arrived = this.list.items.filter(({ id }) => id);
      lastSeen.set(this.targetUid, arrived.slice(0, lastSeenLength));
    };
  }

  setInSight(isInSight: boolean): void {
    if (!isInSight) void this.markRead();
    this.stopRetry();
    this.isInSight = isInSight;
    if (isInSight) void this.catchUp();
  }

  /** Whether the list is scrolled to its last messages. */
  setAtEnd(isAtEnd: boolean): void {
    this.isAtEnd = isAtEnd;
    void this.markRead();
  }

  /** Loads what was missed since the last connection; at first, the latest messages. */
  async catchUp(): Promise<void> {
    if (this.isLoading) {
      this.isBehind = true;
      return;
    }
    const { message } = imManager;
    const { knownUntil, conversation, targetUid } = this;
    const isNew = !knownUntil || !conversation;
    const ask = () =>
      isNew ? message.history(targetUid) : message.newest(conversation, shortlyBefore(knownUntil));
    await this.load(ask, (messages) => {
      if (isNew) {
        this.noMoreHistory = messages.length === 0;
        this.list.dropBeyondGap(messages);
      }
      this.isComplete = !this.isBehind;
      this.insert(messages);
    });
  }

  /** A visitor on the other side has signed in, and has another name from now on. */
  rename(targetUid: string): void {
    this.targetUid = targetUid;
    this.startAnew();
  }

  /** A visitor's chat has become part of the one that the user had before. */
  private readonly startAnew = (): void => {
    this.isComplete = false;
    this.knownUntil = '';
    void this.catchUp();
  };

  /** Loads what is older than all that is here. */
  async loadHistory(): Promise<void> {
    const { oldest } = this.list;
    if (!oldest) return this.catchUp();
    if (this.isLoading || this.noMoreHistory) return;
    const ask = async () => {
      const older = await imManager.message.history(this.targetUid, String(oldest.id));
      await rested(patience);
      return older;
    };
    await this.load(ask, (messages) => {
      this.noMoreHistory = messages.length === 0;
      this.list.add(messages);
    });
  }

  /** Settles when the message has arrived (true) or was refused. */
  send(message: Message): Promise<boolean> {
    return outbox.send(message);
  }

  /** For a message that hasn't got through. */
  takeAway(message: Message): void {
    outbox.takeAway(message);
    this.list.remove(message);
  }

  private async load(ask: () => Promise<JsonMap[]>, take: (messages: Message[]) => void): Promise<void> {
    this.isLoading = true;
    this.stopRetry();
    try {
      await imManager.ready();
      const answer = await ask();
      take(answer.map((json) => new Message(json)));
      this.readSoon();
      this.hasFailed = false;
      if (userInfoManager.isLogin)
        void quietly(formClient.delete('api/im/offline_messages', { options: optionV2 }));
    } catch {
      this.hasFailed = true;
      if (this.isInSight) this.stopRetry = clock.after(retryTime, () => void this.catchUp());
    }
    this.isLoading = false;
    if (!this.isBehind) return;
    this.isBehind = false;
    await this.catchUp();
  }

  private receive(frame: ImBaseModel): void {
    if (frame.type === 'Sys:MsgReaded') {
      const reader = loose.text(frame.data.from_uid);
      if (!reader || reader === this.targetUid) this.list.markRead();
    } else if (frame.type === 'Sys:Sync') {
      const message = new Message(frame.contentMap);
      if (message.targetUid === this.targetUid) this.insert([message]);
    } else if (known.includes(frame.type)) {
      const message = new Message(frame.data);
      if (message.fromUid !== this.targetUid) return;
      this.insert([message]);
      this.readSoon();
      this.onPeerMessage(message, frame);
    }
  }

  /** Takes what the service tells of its own accord, or when it is asked for news. */
  private insert(messages: readonly Message[]): void {
    this.list.add(messages);
    for (const { conversation, updatedAt, sendTime } of messages) {
      this.conversation = conversation;
      const time = updatedAt || sendTime;
      if (this.isComplete && time > this.knownUntil) this.knownUntil = time;
    }
  }

  private readSoon(): void {
    this.hasUnread = true;
    this.stopReading();
    this.stopReading = clock.after(readingTime, () => void this.markRead());
  }

  private async markRead(): Promise<void> {
    this.stopReading();
    if (!this.hasUnread || !this.isInSight || !this.isAtEnd || !imManager.imToken) return;
    this.hasUnread = false;
    if (!(await imManager.markRead(this.targetUid))) this.hasUnread = true;
  }
}

/** Times are told in whole seconds: others may have come in the same one. */
function shortlyBefore(time: string): string {
  const date = parseDate(time);
  return date ? formatDate(new Date(date.getTime() - 1000), 'yyyy-MM-dd HH:mm:ss') : time;
}
