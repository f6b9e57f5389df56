import { clock } from '@atrio/basics';
import { hideKeyboard, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { pickPhotos } from '../../actions/pick_photos';
import { FormDraft, fieldsOf } from '../../cache/form_draft';
import { type ChatCommonWord, imManager } from '../../im/im_manager';
import { IMOperationManager } from '../../im/im_operation_manager';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';
import type { ChatPeer } from './chat_peer';
import type { ChatProfiles } from './chat_profiles';
import type { ChatSending } from './chat_sending';

/** The second tap of a double tap comes within so many milliseconds. */
const doubleTap = 500;

type SendExtendItem = { icon: string; title: string; type: 'collect' | 'info' | 'work' };

/** The input at the foot of a chat, and the panel below it. */
export class ChatWriting {
  @observable accessor text = '';
  /** Something has been typed: the buttons for photos give way. */
  @observable accessor isActive = false;
  @observable accessor showExtend = false;
  /** The phrase that was put into the input last. */
  @observable accessor commonWordIndex = -1;
  /** What stood there before that phrase. */
  private textBeforeWord = '';
  private lastSending = 0;
  private readonly draft: FormDraft<{ text: string }>;

  constructor(
    /** The peer's name in the chat. */
    targetUid: string,
    private readonly peer: Pick<ChatPeer, 'companyID' | 'waitUntilKnown'>,
    private readonly sending: ChatSending,
    private readonly profiles: Pick<ChatProfiles, 'open'>,
    private readonly didSendText: () => void,
  ) {
    this.draft = new FormDraft(targetUid, fieldsOf(this, 'text'));
  }

  /** The chat may be open twice: what the other one has sent no longer stands here. */
  followOthers(): void {
    this.draft.followOthers();
    if (!this.text) this.isActive = false;
  }

  /** What can be sent from the panel. */
  get extendItems(): SendExtendItem[] {
    if (userInfoManager.role === 'Designer') {
      return [{ icon: 'chat_input_image', title: '我的作品', type: 'work' }];
    }
    return [
      { icon: 'chat_user_collect', title: '案例收藏', type: 'collect' },
      { icon: 'chat_user_info', title: '我的裝修訊息', type: 'info' },
    ];
  }

  readonly onInputTextMessage = (text: string): void => {
    FirebaseEvent.add('DH_DHQ_SRKDJ');
    this.text = text;
    this.isActive = text !== '';
  };

  readonly onInputFocus = (): void => {
    this.showExtend = false;
  };

  /** A phrase follows what has been typed, and takes the place of the phrase before. */
  readonly onCommonWordsClick = (index: number, { keyword, sentence }: ChatCommonWord): void => {
    FirebaseEvent.add('DH_DHQ_CYYDJ', { parameter: keyword });
    const last = imManager.commonWords[this.commonWordIndex]?.sentence;
    const isUnchanged = last !== undefined && this.text === this.textBeforeWord + last;
    if (!isUnchanged) this.textBeforeWord = this.text && `${this.text.trimEnd()}\n`;
    this.text = this.textBeforeWord + sentence;
    this.commonWordIndex = index;
  };

  readonly sendInput = (): void => {
    if (!this.text) {
      const isDoubleTap = clock.now() - this.lastSending < doubleTap;
      return isDoubleTap ? undefined : ToastManager.show('發送內容不能為空');
    }
    this.lastSending = clock.now();
    this.didSendText();
    this.sending.sendText(this.text);
    this.text = '';
    this.isActive = false;
    this.commonWordIndex = -1;
  };

  readonly onOpenExtendClick = (): void => {
    FirebaseEvent.add('DH_DHQ_GDANDJ');
    if (!this.showExtend) {
      this.isActive = false;
      hideKeyboard();
    }
    this.showExtend = !this.showExtend;
  };

  readonly onOpenPhotoClick = async (): Promise<void> => {
    FirebaseEvent.add('DH_DHQ_TPANDJ');
    await this.sending.sendPhotos(await pickPhotos({ limit: Infinity }));
  };

  readonly onOpenCameraClick = async (): Promise<void> => {
    FirebaseEvent.add('DH_DHQ_PSANDJ');
    await this.sending.sendPhotos(await pickPhotos({ camera: true }), { quality: 0.6 });
  };

  readonly onOpenExtendItemClick = async (type: SendExtendItem['type']): Promise<void> => {
    if (type === 'work') {
      FirebaseEvent.add('DH_DHQ_WDZPDJ');
      if (await this.peer.waitUntilKnown())
        IMOperationManager.sendWorksFromCompany(this.peer.companyID, this.sending.sendWorks);
    } else if (type === 'info') {
      FirebaseEvent.add('DH_DHQ_WDZXXXDJ');
      void this.profiles.open();
    } else {
      FirebaseEvent.add('DH_DHQ_TJDJ');
      IMOperationManager.sendWorksFromUser(this.sending.sendWorks);
    }
  };

  /** The list has been moved: what belongs to writing steps back. */
  readonly onListScroll = (): void => {
    hideKeyboard();
    if (this.isActive) this.isActive = false;
    if (this.showExtend) this.showExtend = false;
  };
}
