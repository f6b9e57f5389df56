import { clock } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { isRefusal, loose, RequestFailure } from '@atrio/network';
import { observableRef, when } from 'mobx';
import { TabStore } from '../cache/tab_store';
import { unsentPhotos } from '../cache/unsent_photos';
import { formClient } from '../network';
import { onSignOut, onUserChange, userInfoManager } from '../user';
import { imManager } from './im_manager';
import { Message } from './message';

SpManager.keepSecret('ChatOutbox');

/** Whoever has waited for so many milliseconds learns that nothing has gone yet; it is tried all the same. */
const patience = 60_000;
const shortestPause = 500;
const longestPause = 30_000;
/** A call that wasn't answered in time may still be at work for so many milliseconds. */
const slowness = 15_000;

/** What has become of the tries to deliver a message. */
class Tries {
  readonly since = clock.now();

  constructor(
    /** It was posted, and nobody knows what became of it. */
    public mayHaveArrived = false,
    /** When the call with it began, or was given up; 0 once there was an answer, or the line broke. */
    public postedAt = 0,
  ) {}
}

/**
 * What has been written and hasn't arrived. Each chat's messages go one after the other, again and again while the
 * line is bad: what was written together goes together, or waits together. They outlive the page. All tabs of a browser
 * store theirs in one place; each sends its own, and what others leave when they are closed.
 */
class Outbox {
  /** Oldest first. */
  @observableRef accessor messages: readonly Message[] = [];
  private readonly stored = new TabStore('ChatOutbox', () =>
    this.messages.map((message) => ({
      ...message.toJson(),
      hasFailed: message.sendState === 'failed',
      writtenAfter: message.writtenAfter,
      postedAt: this.triesOf(message).postedAt,
    })),
  );
  private readonly tries = new WeakMap<Message, Tries>();
  private readonly busy = new Set<string>();
  private rest = new AbortController();
  /** Whose messages these are; '' for a visitor. */
  private owner = userInfoManager.userId;
  /** What a member who has left still had to say. */
  private left = { owner: '', messages: [] as Message[] };

  constructor() {
    // It must not go out in the name of the next one.
    onSignOut(() => {
      this.left = { owner: this.owner, messages: this.messages.filter(({ isWaiting }) => isWaiting) };
      for (const message of this.messages) message.sendState = 'failed';
      this.messages = [];
    });
    onUserChange(() => this.followUser());
    imManager.onConnect(this.hurry);
    globalThis.addEventListener?.('online', this.hurry);
  }

  /** Whoever comes back goes on: their session may have ended while they wrote. */
  private followUser(): void {
    const { owner, messages } = this.left;
    this.owner = userInfoManager.userId;
    if (!this.owner) return;
    this.left = { owner: '', messages: [] };
    if (this.owner !== owner) return;
    for (const message of messages) {
      message.sendState = 'sending';
      this.tries.set(message, new Tries(true));
      void this.send(message);
    }
  }

  /** Goes on with what earlier runs of the app have left, and other tabs from now on. */
  restore(): Promise<void> {
    return this.stored.takeOver(async (entries) => {
      const left: Message[] = [];
      for (const json of entries) {
        const message = new Message(json);
        message.sendState = json.hasFailed ? 'failed' : 'sending';
        message.writtenAfter = loose.int(json.writtenAfter);
        this.tries.set(message, new Tries(true, loose.int(json.postedAt)));
        if (needsUpload(message)) message.localFile = await unsentPhotos.find(message.localId);
        if (message.localFile || !needsUpload(message)) left.push(message);
      }
      this.messages = [...left, ...this.messages];
      for (const { targetUid } of left) void this.work(targetUid);
    });
  }

  /** The unsent messages of one chat. */
  of(targetUid: string): Message[] {
    return this.messages.filter((message) => message.targetUid === targetUid);
  }

  /** Settles when the message has arrived (true) or was refused. */
  async send(message: Message): Promise<boolean> {
    if (!this.messages.includes(message)) this.messages = [...this.messages, message];
    else this.tryAgain(message);
    if (message.localFile) void unsentPhotos.keep(message.localId, message.localFile);
    this.stored.write();
    this.hurry();
    void this.work(message.targetUid);
    await when(() => !message.isWaiting);
    return message.isSent;
  }

  /** With it goes what was written later and hasn't arrived either. */
  private tryAgain(message: Message): void {
    const chat = this.of(message.targetUid);
    for (const one of chat) {
      if (!one.isWaiting && chat.indexOf(one) < chat.indexOf(message)) continue;
      const { mayHaveArrived, postedAt } = this.triesOf(one);
      this.tries.set(one, new Tries(mayHaveArrived, postedAt));
      one.sendState = 'sending';
    }
  }

  /** Its writer doesn't want it to go any more. */
  takeAway(message: Message): void {
    message.sendState = 'failed';
    this.drop(message);
  }

  private async work(targetUid: string): Promise<void> {
    if (this.busy.has(targetUid)) return;
    this.busy.add(targetUid);
    const waiting = () => this.of(targetUid).filter(({ isWaiting }) => isWaiting);
    const markAll = (state: 'late' | 'failed') => {
      for (const one of waiting()) one.sendState = state;
    };
    let pause = shortestPause;
    let gotThroughAt = 0;
    for (let [message] = waiting(); message; [message] = waiting()) {
      const tries = this.triesOf(message);
      const isLateFrom = Math.max(tries.since, gotThroughAt) + patience;
      const stopTimer = clock.after(Math.min(isLateFrom - clock.now(), patience), () => markAll('late'));
      const isSettled = await deliver(message, tries, () => this.stored.write());
      message.progress = 0;
      if (!isSettled && message.isWaiting) {
        await this.pause(pause);
        pause = Math.min(pause * 2, longestPause);
      }
      stopTimer();
      if (isSettled) {
        pause = shortestPause;
        gotThroughAt = clock.now();
        // Refused: what was written with it may make no sense alone.
        if (message.isWaiting) markAll('failed');
      }
      if (message.isSent) this.drop(message);
      else this.stored.write();
    }
    this.busy.delete(targetUid);
  }

  private triesOf(message: Message): Tries {
    const tries = this.tries.get(message) ?? new Tries();
    this.tries.set(message, tries);
    return tries;
  }

  private drop(message: Message): void {
    this.messages = this.messages.filter((other) => other !== message);
    this.stored.write();
    if (message.type === 'Msg:Img') void unsentPhotos.drop(message.localId);
  }

  /** A while, or until there may be a line again. */
  private async pause(length: number): Promise<void> {
    const isOffline = globalThis.navigator?.onLine === false;
    await clock.wait(isOffline ? longestPause : length, this.rest.signal);
  }

  private readonly hurry = (): void => {
    this.rest.abort();
    this.rest = new AbortController();
  };
}

export const outbox = new Outbox();

const needsUpload = ({ type, content }: Message) => type === 'Msg:Img' && !content.img_url;

/**
 * Sends it. False when it hasn't arrived, or nobody knows: it is to be tried again. `store` remembers the try, for when
 * the app is closed meanwhile.
 */
async function deliver(message: Message, tries: Tries, store: () => void): Promise<boolean> {
  try {
    await imManager.ready();
    if (tries.mayHaveArrived) {
      const copy = await findCopy(message);
      if (copy) message.accept(copy);
      // Either way: the phone's clock may have been set back by hours.
      const mayArrive = Math.abs(clock.now() - tries.postedAt) < slowness;
      if (copy || mayArrive) return copy !== undefined;
      tries.mayHaveArrived = false;
    }
    if (message.isWaiting && message.localFile && needsUpload(message)) {
      await uploadPicture(message, message.localFile);
    }
    if (!message.isWaiting) return true; // taken away meanwhile, or no longer this user's
    tries.mayHaveArrived = true;
    const markPosted = (time: number) => {
      tries.postedAt = time;
      store();
    };
    const params = {
      target_uid: message.targetUid,
      type: message.type,
      content: JSON.stringify(message.content),
    };
    const post = (token: string) => {
      markPosted(clock.now());
      return formClient.post('hyperf/im/send/message', { params: { token, ...params } });
    };
    const reply = await imManager.http.withToken(post).catch((failure) => {
      markPosted(failure.kind === 'timeout' ? clock.now() : 0);
      throw failure;
    });
    tries.postedAt = 0;
    if (loose.int(reply.code) === 200) message.accept(new Message(reply.data));
    return true;
  } catch (failure) {
    return isRefusal(failure instanceof RequestFailure ? failure.status : loose.int(Object(failure).code));
  }
}

/** Looks for the message among what was said since it was written. */
async function findCopy({ targetUid, localId, writtenAfter }: Message): Promise<Message | undefined> {
  for (let marker = ''; ; ) {
    const page = (await imManager.message.history(targetUid, marker)).map((json) => new Message(json));
    const copy = page.find((item) => item.localId === localId);
    const oldest = page.at(-1)?.id ?? 0;
    if (copy || !writtenAfter || oldest <= writtenAfter) return copy;
    marker = `${oldest}`;
  }
}

async function uploadPicture(message: Message, file: Blob): Promise<void> {
  const { imgUrl, thumbnailUrl } = await imManager.message.uploadPicture(file, (sent, total) => {
    message.progress = Math.max(message.progress, total ? (0.7 * sent) / total : 0);
  });
  Object.assign(message.content, { img_url: imgUrl, thumbnail_url: thumbnailUrl });
}
