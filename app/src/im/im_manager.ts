import { clock } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import {
  IMClient,
  type IMConnectStatus,
  IMConversation,
  IMMessage,
  type ImBaseModel,
  ImFailure,
  ImHttp,
} from '@atrio/larkpost_sdk';
import { loose, Model, many, text, toMap } from '@atrio/network';
import { LatestRequest, watchLifecycle } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import { userUnreadManager } from '../account/user_unread';
import { formClient, optionV2, quietly, whenPlatformIsBack } from '../network';
import { onUserChange, userInfoManager } from '../user';
import { IMConfig } from './im_config';

/** For a token it is asked so many times, with a pause of so many milliseconds in between. */
const tries = 5;
const pause = 5000;
/** After so many connections that didn't come about, the token may be the reason. */
const doubtfulAfter = 5;
const minute = 60_000;
const longAway = minute / 2;
/** An open chat takes so many milliseconds to tell what was read. */
const countingTime = 700;

/** A phrase for those who don't know how to begin. */
export class ChatCommonWord extends Model({ keyword: text, sentence: text }) {}
class Welcome extends Model({ decoration_card_tip: text, data: many(ChatCommonWord) }) {}

/** The user's, or the visitor's, connection to the chat service. */
class IMManager {
  /** Empty while none is registered. */
  @observable accessor imToken = '';
  /** Stands under a decoration profile that was sent. */
  @observable accessor decorationCardTip = '';
  @observableRef accessor commonWords: readonly ChatCommonWord[] = [];
  /** Grows when chats of another name have joined this user's: lists are to be loaded anew. */
  @observable accessor movedChats = 0;
  /** How often a visitor has been asked to sign in when leaving a chat. */
  loginPromptCount = 0;

  readonly client = new IMClient();
  readonly http = new ImHttp(this.client);
  readonly conversation = new IMConversation(this.http);
  readonly message = new IMMessage(this.http, this.client);

  private readonly frameListeners = new Set<(frame: ImBaseModel) => void>();
  private readonly connectListeners = new Set<() => void>();
  /** Of several, only the newest counts. */
  private readonly registration = new LatestRequest();
  private registering?: Promise<void>;
  private hasConnected = false;
  private failedConnections = 0;
  private lastOusting = { at: 0, wait: 0 };
  /** When another token came for one that the service had turned away. */
  private replacedAt = 0;
  private stopReturn = () => {};
  private isCounting = false;
  /** Settles when the service knows what was seen last. */
  reading: Promise<unknown> = Promise.resolve();

  constructor() {
    this.client.eventListen(this.onStatus, (frame) => {
      for (const tell of [...this.frameListeners]) tell(frame);
    });
    // Whoever answers on another device has read there what came before.
    this.listen(({ isMessage, type }) => (isMessage || type === 'Sys:Sync') && this.countSoon());
    onUserChange(() => void this.restart({ syncData: userInfoManager.role === 'User' }));
    this.http.replaceToken = this.replaceToken;
  }

  /** Registers if need be, and connects. Settles when there is a token, or none can be had for now. */
  async start(): Promise<void> {
    if (this.imToken) return this.client.connect();
    this.registering ??= this.register();
    await this.registering;
  }

  /** Settles when the service can be asked; an `ImFailure` says that it can't for now, without a line at once. */
  async ready(): Promise<void> {
    const isOffline = globalThis.navigator?.onLine === false;
    if (!this.imToken && !isOffline) await this.start();
    if (!this.imToken) throw new ImFailure(0, '連線逾時，請稍後再試');
  }

  /** For another user. With `syncData` the chats that a visitor had on this device become the user's. */
  async restart({ syncData }: { syncData: boolean }): Promise<void> {
    SpManager.setBool('ChatsToMove', syncData);
    await this.renew();
  }

  /** Comes back from the background and from places without a network. */
  followNetwork(): void {
    const comeBack = () => {
      if (!this.imToken) return void this.renew(); // at once: an attempt that failed may still be pausing
      this.client.reconnect();
      void this.start();
    };
    addEventListener('online', comeBack);
    let leftAt = 0;
    watchLifecycle({
      pause: () => {
        leftAt = clock.now();
      },
      // A line may have broken unnoticed while the phone slept.
      resume: () => (clock.now() - leftAt > longAway ? comeBack() : void this.start()),
    });
  }

  /** Tells of every frame of the service; the answer ends that. */
  listen(tell: (frame: ImBaseModel) => void): () => void {
    this.frameListeners.add(tell);
    return () => void this.frameListeners.delete(tell);
  }

  /** Tells of each new connection: what was said in between has to be asked for. */
  onConnect(tell: () => void): () => void {
    this.connectListeners.add(tell);
    return () => void this.connectListeners.delete(tell);
  }

  /** What the peer has written was seen. Whether the service knows it now. */
  markRead(targetUid: string): Promise<boolean> {
    const isRead = this.conversation.read(targetUid);
    this.reading = isRead;
    void isRead.then((isDone) => isDone && this.countSoon());
    return isRead;
  }

  /** Asks how much is unread, a moment after something was said or read. */
  countSoon(): void {
    if (this.isCounting) return;
    this.isCounting = true;
    clock.after(countingTime, () => {
      this.isCounting = false;
      void userUnreadManager.load();
    });
  }

  /** Where a token has ended with the session, the platform says so when it is asked for another one. */
  private readonly replaceToken = async (refused: string): Promise<boolean> => {
    const { token } = userInfoManager;
    if (refused === this.imToken) {
      if (clock.now() - this.replacedAt < minute) return false; // it isn't for the token
      void this.renew();
    }
    await this.ready();
    if (userInfoManager.token !== token) throw new ImFailure(0, '請先登入'); // the call was somebody else's
    this.replacedAt = clock.now();
    return true;
  };

  private async renew(): Promise<void> {
    this.stopReturn();
    this.client.disconnect();
    this.imToken = userUnreadManager.imToken = '';
    this.registering = undefined;
    await this.start();
  }

  private async register(): Promise<void> {
    const outcome = await this.registration.run(registerImToken);
    if (outcome === 'superseded') return this.registering;
    this.registering = undefined;
    if ('error' in outcome || !outcome.answer) return;
    this.imToken = userUnreadManager.imToken = outcome.answer;
    void this.loadCommonWords();
    this.client.config(IMConfig.options(this.imToken));
  }

  private readonly onStatus = (status: IMConnectStatus): void => {
    if (status === 'connected') {
      this.failedConnections = 0;
      void this.moveChats();
      for (const tell of [...this.connectListeners]) tell();
      if (this.hasConnected) this.countSoon(); // nobody told of what came while the line was away
      this.hasConnected = true;
    }
    if (status === 'connectedError') this.returnLater();
    const isDoubtful = status === 'disconnecting' && ++this.failedConnections % doubtfulAfter === 0;
    if (isDoubtful) this.registering ??= this.register(); // until there is a new token, the old one may do
  };

  /**
   * Another device, or another tab, has taken this one's place. Two that did so at once would oust each other without
   * end. Where nobody looks the way back begins when the app is seen again: it needs a new token.
   */
  private returnLater(): void {
    const { at, wait } = this.lastOusting;
    const isRepeated = clock.now() - at < 2 * minute;
    this.lastOusting = { at: clock.now(), wait: isRepeated ? Math.min(Math.max(2000, wait * 2), minute) : 0 };
    this.client.disconnect();
    this.stopReturn();
    this.stopReturn = clock.after(this.lastOusting.wait, () => {
      if (globalThis.document?.hidden) this.imToken = '';
      else void this.renew();
    });
  }

  private async loadCommonWords(): Promise<void> {
    const reply = await quietly(formClient.get('api/im/welcome/v2', { options: optionV2 }));
    if (!reply) return void whenPlatformIsBack(() => void this.loadCommonWords());
    const welcome = new Welcome(reply);
    this.decorationCardTip = welcome.decoration_card_tip;
    this.commonWords = welcome.data;
  }

  private async moveChats(): Promise<void> {
    if (!userInfoManager.isLogin || !SpManager.getBool('ChatsToMove')) return;
    const from_uid = userInfoManager.imei;
    const isTold = formClient
      .post('api/im/conversationsSync', { options: optionV2, params: { from_uid } })
      .then(
        () => true,
        () => false,
      );
    if (!(await this.message.migrate(from_uid)) || !(await isTold)) return; // the next connection tries again
    SpManager.setBool('ChatsToMove', false);
    this.movedChats++;
  }
}

async function registerImToken(signal: AbortSignal): Promise<string> {
  for (let count = 0; count < tries && !signal.aborted; count++) {
    const reply = await formClient
      .post('api/im/userRegister', { options: optionV2, bind: signal })
      .catch(() => ({ data: undefined }));
    const token = loose.text(toMap(reply.data).token);
    if (token) return token;
    await clock.wait(pause, signal);
  }
  return '';
}

export const imManager = new IMManager();
