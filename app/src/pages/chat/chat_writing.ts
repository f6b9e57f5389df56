import { clock } from '@atrio/basics';
import type { JsonMap } from '@atrio/network';
import { media, permissions } from '@atrio/plugins';
import { hideKeyboard, ToastManager } from '@atrio/toolkit';
import type { ChatCommonWord } from '../../im/im_manager';
import { IMOperationManager } from '../../im/im_operation_manager';
import { type Message, writeMessage } from '../../im/message';
import { infoContent, workContent } from '../../im/message_content';
import type { DecorationItem } from '../../models/decoration_data';
import { formClient, optionV2 } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';
import type { ChatDetailController } from './chat_detail_controller';
import type { SendExtendItem } from './chat_detail_model';

/** The second tap of a double tap comes within so many milliseconds. */
const doubleTap = 500;

/** All that can be written and sent in a chat. */
export class ChatWriting {
  private lastSending = 0;

  constructor(private readonly chat: ChatDetailController) {}

  private get model() {
    return this.chat.model;
  }

  readonly onInputTextMessage = (text: string): void => {
    FirebaseEvent.add('DH_DHQ_SRKDJ');
    this.model.inputText = text;
    this.model.isInputActive = true;
  };

  readonly onInputFocus = (): void => {
    this.model.showExtend = false;
  };

  readonly onCommonWordsClick = (index: number, { keyword, sentence }: ChatCommonWord): void => {
    FirebaseEvent.add('DH_DHQ_CYYDJ', { parameter: keyword });
    this.model.inputText = sentence;
    this.model.commonWordIndex = index;
  };

  readonly sendInput = (): void => {
    const { model } = this;
    if (!model.inputText) {
      const isDoubleTap = clock.now() - this.lastSending < doubleTap;
      return isDoubleTap ? undefined : ToastManager.show('發送內容不能為空');
    }
    this.lastSending = clock.now();
    if (model.chatFromType === 301) FirebaseEvent.add('SX_JSTX_DHFS');
    FirebaseEvent.add('DH_DHQ_FSDJ');
    this.sendTxtMessage(writeMessage(model.targetUid, 'Msg:Txt', { content: model.inputText, extra: '' }));
    model.inputText = '';
    model.commonWordIndex = -1;
  };

  private sendTxtMessage(message: Message): void {
    void this.send(message);
    if (this.chat.inAdvanceMsg) {
      FirebaseEvent.add(this.chat.inAdvanceWork ? 'AX_WZP_FSXX' : 'AX_WGS_FSXX');
    }
  }

  readonly onOpenExtendClick = (): void => {
    FirebaseEvent.add('DH_DHQ_GDANDJ');
    const { model } = this;
    if (!model.showExtend) {
      model.isInputActive = false;
      hideKeyboard();
    }
    model.showExtend = !model.showExtend;
  };

  readonly onOpenPhotoClick = async (): Promise<void> => {
    FirebaseEvent.add('DH_DHQ_TPANDJ');
    if (!(await permissions.request('photos'))) return ToastManager.show('請檢查相關權限');
    await this.sendPhotos(await media.pick({ limit: Infinity }));
  };

  readonly onOpenCameraClick = async (): Promise<void> => {
    FirebaseEvent.add('DH_DHQ_PSANDJ');
    if (!(await permissions.request('camera'))) return ToastManager.show('請檢查相關權限');
    await this.sendPhotos(await media.pick({ camera: true }), { quality: 0.6 });
  };

  /** One after the other: many photos at once would be too much for the phone's memory. */
  private async sendPhotos(files: readonly File[], compression?: { quality: number }): Promise<void> {
    for (const file of files) {
      const localFile = await media.compress(file, compression);
      if (!localFile) continue;
      const message = writeMessage(this.model.targetUid, 'Msg:Img', { extra: '' });
      message.localFile = localFile;
      void this.send(message);
    }
  }

  readonly onOpenExtendItemClick = (type: SendExtendItem['type']): void => {
    if (type === 'work') {
      FirebaseEvent.add('DH_DHQ_WDZPDJ');
      IMOperationManager.sendWorksFromCompany(this.model.companyID, this.sendWorks);
    } else if (type === 'info') {
      FirebaseEvent.add('DH_DHQ_WDZXXXDJ');
      void this.chat.profiles.open();
    } else {
      FirebaseEvent.add('DH_DHQ_TJDJ');
      IMOperationManager.sendWorksFromUser(this.sendWorks);
    }
  };

  private readonly sendWorks = (works: readonly { toMessage: JsonMap }[]): void => {
    for (const { toMessage } of works) this.sendCard(toMessage);
  };

  sendProfile(profile: DecorationItem): void {
    this.sendCard(infoContent(profile));
  }

  private sendCard(content: JsonMap): void {
    void this.send(writeMessage(this.model.targetUid, 'Msg:Customize', content));
  }

  private async send(message: Message): Promise<void> {
    const isSent = await this.chat.traffic.send(message);
    if (isSent && message.kind === 'info') await this.askForAutoReply();
  }

  /** A company without an automatic answer gets the platform's, once. */
  private async askForAutoReply(): Promise<void> {
    const { model } = this;
    if (!model.firstAutoReplyPending) return;
    model.firstAutoReplyPending = false;
    if (this.chat.isDesigner || model.isAutoReply) return;
    const target_uid = userInfoManager.isLogin ? userInfoManager.userId : userInfoManager.imei;
    const params = { from_user_id: model.targetUid, target_uid };
    await formClient.post('api/im/autoReply', { options: optionV2, params });
  }

  /** What the page before this one has prepared stands in the chat, to be sent with a tap. */
  prefill(): void {
    const work = this.chat.inAdvanceWork;
    const drafts = [
      this.chat.inAdvanceMsg &&
        writeMessage(this.model.targetUid, 'Msg:Txt', { content: this.chat.inAdvanceMsg, extra: '' }),
      work && writeMessage(this.model.targetUid, 'Msg:Customize', workContent(work)),
    ].filter((message) => typeof message === 'object');
    for (const message of drafts) message.sendState = 'prefilled';
    this.chat.traffic.list.add(drafts);
  }

  readonly onInAdvanceMessageSend = (message: Message): void => {
    FirebaseEvent.add(this.chat.inAdvanceWork ? 'AX_WZP_DJFSZX' : 'AX_WGS_DJFSZX');
    if (message.kind === 'text') this.sendTxtMessage(message);
    else void this.send(message);
  };

  readonly onMessageReSend = (message: Message): void => {
    FirebaseEvent.add('DH_DHQ_ZFDJ');
    void this.send(message);
  };

  /** The list has been moved: what belongs to writing steps back. */
  readonly onListScroll = (): void => {
    const { model } = this;
    hideKeyboard();
    if (model.isInputActive) model.isInputActive = false;
    if (model.showExtend) model.showExtend = false;
  };
}
