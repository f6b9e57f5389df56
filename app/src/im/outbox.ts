import { clock } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { type JsonMap, loose, RequestFailure, toList, toMap } from '@atrio/network';
import { observableRef, when } from 'mobx';
import { formClient } from '../network';
import { onSignOut } from '../user';
import { imManager } from './im_manager';
import { Message } from './message';
import { unsentPhotos } from './unsent_photos';

declare module '@atrio/cache' {
  interface Preferences {
    /** JSON of the messages that haven't arrived yet. */
    ChatOutbox: 'text';
  }
}

SpManager.keepSecret('ChatOutbox');

/** A message that can't be delivered for so many milliseconds has failed: its writer decides what to do. */
const patience = 60_000;

/**
 * What has been written and hasn't arrived. Each chat's messages go one after the other, again and again while the
 * line is bad; the service knows them by their `localId`, so none stands there twice. They outlive the page.
 */
class Outbox {
  /** Oldest first. */
  @observableRef accessor messages: readonly Message[] = [];
  private readonly busy = new Set<string>();

  constructor() {
    // What the user still had to say must not go out in the name of the next one.
    onSignOut(() => {
      for (const message of this.messages) message.sendState = 'failed';
      this.messages = [];
      this.store();
      void unsentPhotos.clear();
    });
  }

  /** Goes on with what an earlier run of the app has left. */
  async restore(): Promise<void> {
    const left: Message[] = [];
    for (const json of toList(parse(SpManager.getString('ChatOutbox'))).map(toMap)) {
      const message = new Message(json);
      message.sendState = json.hasFailed ? 'failed' : 'sending';
      if (needsUpload(message)) message.localFile = await unsentPhotos.find(message.localId);
      if (message.localFile || !needsUpload(message)) left.push(message);
    }
    this.messages = [...left, ...this.messages];
    for (const { targetUid } of left) void this.work(targetUid);
  }

  /** The unsent messages of one chat. */
  of(targetUid: string): Message[] {
    return this.messages.filter((message) => message.targetUid === targetUid);
  }

  /** Settles when the message has arrived (true) or has to be sent anew by hand. */
  async send(message: Message): Promise<boolean> {
    message.sendState = 'sending';
    if (message.localFile) void unsentPhotos.keep(message.localId, message.localFile);
    this.messages = [...this.messages.filter((other) => other !== message), message];
    this.store();
    void this.work(message.targetUid);
    await when(() => message.sendState !== 'sending');
    return message.isSent;
  }

  private async work(targetUid: string): Promise<void> {
    if (this.busy.has(targetUid)) return;
    this.busy.add(targetUid);
    const next = () => this.of(targetUid).find(({ sendState }) => sendState === 'sending');
    for (let message = next(); message; message = next()) {
      await deliver(message);
      message.progress = 0;
      if (message.isSent) this.messages = this.messages.filter((other) => other !== message);
      else message.sendState = 'failed';
      this.store();
      if (message.isSent && message.type === 'Msg:Img') void unsentPhotos.drop(message.localId);
    }
    this.busy.delete(targetUid);
  }

  private store(): void {
    const json = this.messages.map((message) => ({
      ...message.toJson(),
      hasFailed: message.sendState === 'failed',
    }));
    if (json.length) SpManager.setString('ChatOutbox', JSON.stringify(json));
    else SpManager.remove('ChatOutbox');
  }
}

export const outbox = new Outbox();

const needsUpload = ({ type, content }: Message) => type === 'Msg:Img' && !content.img_url;

/** Tries until the message has arrived or has been refused, or is given up. */
async function deliver(message: Message): Promise<void> {
  const end = clock.now() + patience;
  for (let pause = 500; clock.now() < end; pause = Math.min(pause * 2, 8000)) {
    if (!(await isLost(message)) || message.sendState !== 'sending') return;
    await networkReturn(pause, end - clock.now());
  }
}

/** Sends it. True when nobody knows whether it has arrived, or when it can't have. */
async function isLost(message: Message): Promise<boolean> {
  try {
    await imManager.ready();
    if (message.sendState !== 'sending') return false;
    if (message.localFile && needsUpload(message)) await uploadPicture(message, message.localFile);
    if (message.sendState !== 'sending') return false;
    const reply = await formClient.request('POST', 'hyperf/im/send/message', {
      options: { noRetry: true },
      params: {
        token: imManager.imToken,
        target_uid: message.targetUid,
        type: message.type,
        content: JSON.stringify(message.content),
      },
    });
    if (loose.int(reply.code) === 200) message.accept(new Message(reply.data));
    return false;
  } catch (failure) {
    return !isRefusal(failure);
  }
}

async function uploadPicture(message: Message, file: Blob): Promise<void> {
  const { imgUrl, thumbnailUrl } = await imManager.message.uploadPicture(file, (sent, total) => {
    message.progress = Math.max(message.progress, total ? (0.7 * sent) / total : 0);
  });
  Object.assign(message.content, { img_url: imgUrl, thumbnail_url: thumbnailUrl });
}

/** The service has answered and doesn't want it; what stands in between may let the next try pass. */
function isRefusal(failure: unknown): boolean {
  const status = failure instanceof RequestFailure ? failure.status : loose.int(Object(failure).code);
  return status >= 400 && status < 500;
}

/** A moment later, or when the phone says that it has a network again. */
async function networkReturn(pause: number, longest: number): Promise<void> {
  const back = new AbortController();
  const end = () => back.abort();
  globalThis.addEventListener?.('online', end, { once: true });
  const isOffline = globalThis.navigator?.onLine === false;
  await clock.wait(isOffline ? longest : pause, back.signal);
  globalThis.removeEventListener?.('online', end);
}

function parse(text: string): JsonMap | unknown[] {
  try {
    return JSON.parse(text);
  } catch {
    return [];
  }
}
