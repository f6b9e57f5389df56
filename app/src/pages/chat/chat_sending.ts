/*
 * Builds outgoing messages and hands them to the chat's traffic. Text, photos, works and profiles
 * all go through write, which addresses them, and then through the private send, which also
 * follows a delivered profile with a request for an automatic reply. Most callers don't wait for
 * delivery; what became of a message is seen in its row, whose mark leads back here to
 * onFailedTap.
 */
import type { JsonMap } from '@atrio/network';
import { media } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import type { ChatTraffic } from '../../im/chat_traffic';
import { type Message, writeMessage } from '../../im/message';
import { infoContent } from '../../im/message_content';
import type { DecorationItem } from '../../models/decoration_data';
import { formClient, optionV2, quietly } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';
import { chooseAction } from '../../widgets/dialogs';
import type { ChatPeer } from './chat_peer';

/** All that can be sent in a chat. */
export class ChatSending {
  /**
   * Kept for the life of this object and set at the first delivered profile, even if no request
   * follows.
   */
  private hasAskedForReply = false;

  constructor(
    private readonly traffic: Pick<ChatTraffic, 'targetUid' | 'send' | 'takeAway'>,
    private readonly peer: Pick<ChatPeer, 'hasAutoReply'>,
  ) {}

  sendText(content: string): void {
    void this.send(this.write('Msg:Txt', { content, extra: '' }));
  }

  /** One after the other: many photos at once would be too much for the phone's memory. */
  async sendPhotos(files: readonly File[], compression?: { quality: number }): Promise<void> {
    // Held from before the loop, because the account can change during each compression. Without a
    // user at the start the check is passed over, so signing in meanwhile doesn't stop the photos.
    const { userId } = userInfoManager;
    for (const file of files) {
      const localFile = await media.compress(file, compression);
      if (userId && userInfoManager.userId !== userId) return; // they have signed out meanwhile
      // Skips only this one: if the second of three can't be read, the first and third are still
      // sent.
      if (!localFile) {
        ToastManager.show('圖片無法讀取');
        continue;
      }
      const message = this.write('Msg:Img', { extra: '' });
      // Must be set before sending: the row makes the picture's address from it only once, when it
      // is mounted.
      message.localFile = localFile;
      // Not awaited, so the next photo is compressed while this one is still on its way.
      void this.send(message);
    }
  }

  /**
   * An arrow property, as are the others that are handed over as callbacks, so that this stays
   * bound.
   */
  readonly sendWorks = (works: readonly { toMessage: JsonMap }[]): void => {
    for (const { toMessage } of works) void this.send(this.write('Msg:Customize', toMessage));
  };

  readonly sendProfile = (profile: DecorationItem): void => {
    void this.send(this.write('Msg:Customize', infoContent(profile)));
  };

  /** A tap on the mark of a message that hasn't got through. */
  readonly onFailedTap = async (message: Message): Promise<void> => {
    const choice = await chooseAction({ again: '重新發送', away: '刪除' }, { warning: 'away' });
    // The message may have got through while the dialog was open; then it is neither deleted nor
    // sent twice.
    if (!choice || message.isSent) return;
    if (choice === 'away') return this.traffic.takeAway(message);
    FirebaseEvent.add('DH_DHQ_ZFDJ');
    // The same message object goes out again, through send, so a profile that succeeds only now
    // still leads to the automatic reply.
    await this.send(message);
  };

  private write(type: Parameters<typeof writeMessage>[1], content: JsonMap): Message {
    // The uid is read for each message, since ChatPeer may have the traffic renamed once the
    // details are loaded.
    return writeMessage(this.traffic.targetUid, type, content);
  }

  private async send(message: Message): Promise<void> {
    const isSent = await this.traffic.send(message);
    if (isSent && message.kind === 'info') await this.askForAutoReply();
  }

  /** A company without an automatic answer gets the platform's, once. */
  private async askForAutoReply(): Promise<void> {
    if (this.hasAskedForReply) return;
    this.hasAskedForReply = true;
    // Until the company's card has loaded, hasAutoReply is true, so nothing is requested in that
    // time.
    if (userInfoManager.role === 'Designer' || this.peer.hasAutoReply) return;
    const target_uid = userInfoManager.isLogin ? userInfoManager.userId : userInfoManager.imei;
    // The reply runs the other way: from the peer to this user, who is named by the imei when not
    // signed in.
    const params = { from_user_id: this.traffic.targetUid, target_uid };
    await quietly(formClient.post('api/im/autoReply', { options: optionV2, params }));
  }
}
