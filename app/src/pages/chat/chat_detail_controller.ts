import { clock } from '@atrio/basics';
import type { ImBaseModel } from '@atrio/larkpost_sdk';
import { BaseController } from '@atrio/mvc';
import type { JsonMap } from '@atrio/network';
import { media, permissions, systemSettings } from '@atrio/plugins';
import { hideKeyboard, ToastManager } from '@atrio/toolkit';
import { AlertManager } from '@atrio/widgets';
import { jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { ChatTraffic } from '../../im/chat_traffic';
import { type ChatCommonWord, imManager } from '../../im/im_manager';
import { IMOperationManager } from '../../im/im_operation_manager';
import { type Message, writeMessage } from '../../im/message';
import { InfoCard, infoContent, WorkCard, workContent } from '../../im/message_content';
import type { DecorationItem } from '../../models/decoration_data';
import { formClient, optionV2 } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';
import { loginManager } from '../../user/login_manager';
import { ChatDetailModel, type SendExtendItem } from './chat_detail_model';
import { ChatProfiles } from './chat_profiles';

const photosAtOnce = 9;

/** One chat, seen by a home owner or by a designer. */
export class ChatDetailController extends BaseController<ChatDetailModel> {
  readonly traffic: ChatTraffic;
  readonly profiles: ChatProfiles;
  private lastSending = 0;

  constructor() {
    super(new ChatDetailModel());
    const { model } = this;
    model.targetUid = this.getArgument('chat_detail_uid') ?? '';
    model.chatFromType = this.getArgument('chat_from_type') ?? model.chatFromType;
    model.companyId = this.getArgument('chat_company_id') ?? '';
    model.isEditor = this.getArgument('chat_atrio_editor') ?? false;
    this.traffic = new ChatTraffic(model.targetUid, this.onPeerMessage);
    this.profiles = new ChatProfiles(this);
  }

  get isDesigner(): boolean {
    return userInfoManager.role === 'Designer';
  }

  /** A text that the page before this one has prepared. */
  get inAdvanceMsg(): string {
    return this.getArgument('chat_in_advance_msg') ?? '';
  }

  override onInit(): void {
    this.scope.own(this.traffic.follow());
    this.scope.own(imManager.onConnect(() => void this.loadPeer()));
    this.prefill();
    if (imManager.imToken) void this.loadPeer();
    void this.loadPushState();
  }

  override onReady(): void {
    void this.profiles.offer();
  }

  override onResume(): void {
    this.traffic.setInSight(true);
    void this.loadPeer();
    void this.loadPushState();
  }

  override onPause(): void {
    this.traffic.setInSight(false);
  }

  /** A visitor is asked to sign in, so that answers find the phone; three times a run. */
  override async onWillPop(): Promise<boolean> {
    FirebaseEvent.add('DH_BTL_FH');
    if (userInfoManager.isLogin || imManager.loginPromptCount >= 3) return true;
    imManager.loginPromptCount++;
    const wantsToSignIn = await AlertManager.show({
      title: '登入Atrio室內設計',
      message: '現在登入Atrio，回覆訊息才能 正確推播到您的手機唷',
      confirmText: '登入',
      cancelText: '暫不',
    });
    if (wantsToSignIn) {
      await clock.wait(500, this.scope.signal);
      // A designer can't write to companies.
      loginManager.jumpLogin('ChatDetailPage', () => this.isDesigner && this.navigationPop());
    }
    return wantsToSignIn === false;
  }

  // What is known of the peer

  private async loadPeer(): Promise<void> {
    const { model } = this;
    const [info, isOnline] = await Promise.all([
      imManager.conversation.info(model.targetUid),
      imManager.conversation.isOnline(model.targetUid),
    ]);
    if (isOnline !== undefined) model.isOnline = isOnline;
    if (!info) return;
    const isFirst = !model.conversationInfo;
    model.conversationInfo = info;
    if (isFirst && userInfoManager.role === 'User') void this.createConversation();
    const companyID = model.companyID || model.targetUid;
    await formClient.get('api/companies/:companyID/card', {
      bind: this.scope.signal,
      params: { companyID },
      callBack: ({ is_auto_reply }) => {
        model.isAutoReply = Boolean(is_auto_reply);
      },
    });
  }

  private async createConversation(): Promise<void> {
    const { targetUid, chatFromType, companyID } = this.model;
    const params = { target_uid: targetUid, page_type: chatFromType, company_id: companyID };
    await formClient.post('api/im/conversations', { options: optionV2, params });
  }

  private async loadPushState(): Promise<void> {
    const { model } = this;
    model.devicePushOn = permissions.check();
    await formClient.get('api/pushStatus', {
      bind: this.scope.signal,
      callBack: ({ is_open_push }) => {
        model.servicePushOn = Boolean(is_open_push);
      },
    });
  }

  readonly openPushSwitch = (): void => {
    const { devicePushOn, servicePushOn } = this.model;
    if (!devicePushOn) void this.allowNotifications();
    else if (!servicePushOn) void this.navigationPush('PushPage');
  };

  /** A phone that was never asked can still be; else only its settings help. */
  private async allowNotifications(): Promise<void> {
    if (await permissions.request('notification')) return void this.loadPushState();
    ToastManager.show('請到 設置-通知-Atrio室內設計中開啟推播權限');
    systemSettings.open();
  }

  // The app bar

  readonly onNavigationInfoClick = ({ isMessageAvatar = false } = {}): void => {
    const { companyID, targetUid, userRole } = this.model;
    if (this.isDesigner) {
      FirebaseEvent.add(isMessageAvatar ? 'DH_DHQ_YZTXDJ' : 'DH_BTL_YXDJ');
      IMOperationManager.toUserInfoPage(companyID, targetUid, userRole);
    } else {
      FirebaseEvent.add(isMessageAvatar ? 'DH_DHQ_GSTXDJ' : 'DH_BTL_SXDJ');
      if (companyID) jumpCompanyDetailPage(companyID);
      else ToastManager.show('error 404');
    }
  };

  /** Calls the home owner. A company has several numbers, which the page shows. */
  readonly onNavigationPhoneClick = (): void => {
    FirebaseEvent.add('DH_BTL_ZDDJ');
    if (this.isDesigner) void PhoneCallManager.nowCall(this.model.userContact);
  };

  // Writing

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
      const isDoubleTap = clock.now() - this.lastSending < 500;
      return isDoubleTap ? undefined : ToastManager.show('發送內容不能為空');
    }
    this.lastSending = clock.now();
    if (model.chatFromType === 301) FirebaseEvent.add('SX_JSTX_DHFS');
    this.sendTxtMessage(writeMessage(model.targetUid, 'Msg:Txt', { content: model.inputText, extra: '' }));
    model.inputText = '';
    model.commonWordIndex = -1;
  };

  private sendTxtMessage(message: Message): void {
    FirebaseEvent.add('DH_DHQ_FSDJ');
    void this.traffic.send(message);
    if (this.inAdvanceMsg) {
      FirebaseEvent.add(this.getArgument('chat_in_advance_work_model') ? 'AX_WZP_FSXX' : 'AX_WGS_FSXX');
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
    await this.sendPhotos(await media.pick({ limit: photosAtOnce }));
  };

  readonly onOpenCameraClick = async (): Promise<void> => {
    FirebaseEvent.add('DH_DHQ_PSANDJ');
    if (!(await permissions.request('camera'))) return ToastManager.show('請檢查相關權限');
    await this.sendPhotos(await media.pick({ camera: true }));
  };

  /** In the order in which they were picked, however long each takes to get smaller. */
  private async sendPhotos(files: readonly File[]): Promise<void> {
    const photos = files.map((file) => media.compress(file));
    for (const photo of photos) {
      const localFile = await photo;
      if (!localFile) continue;
      const message = writeMessage(this.model.targetUid, 'Msg:Img', { extra: '' });
      message.localFile = localFile;
      void this.traffic.send(message);
    }
  }

  readonly onOpenExtendItemClick = (type: SendExtendItem['type']): void => {
    if (type === 'work') {
      FirebaseEvent.add('DH_DHQ_WDZPDJ');
      IMOperationManager.sendWorksFromCompany(this.model.companyID, this.sendWorks);
    } else if (type === 'info') {
      FirebaseEvent.add('DH_DHQ_WDZXXXDJ');
      void this.profiles.open();
    } else {
      FirebaseEvent.add('DH_DHQ_TJDJ');
      IMOperationManager.sendWorksFromUser(this.sendWorks);
    }
  };

  private readonly sendWorks = (works: readonly { toMessage: JsonMap }[]): void => {
    for (const { toMessage } of works) void this.sendCard(toMessage);
  };

  private sendCard(content: JsonMap): Promise<boolean> {
    return this.traffic.send(writeMessage(this.model.targetUid, 'Msg:Customize', content));
  }

  async sendProfile(profile: DecorationItem): Promise<void> {
    if (await this.sendCard(infoContent(profile))) await this.askForAutoReply();
  }

  /** A company without an automatic answer gets the platform's, once. */
  private async askForAutoReply(): Promise<void> {
    const { model } = this;
    if (!model.firstAutoReplyPending) return;
    model.firstAutoReplyPending = false;
    if (this.isDesigner || model.isAutoReply) return;
    const target_uid = userInfoManager.isLogin ? userInfoManager.userId : userInfoManager.imei;
    const params = { from_user_id: model.targetUid, target_uid };
    await formClient.post('api/im/autoReply', { options: optionV2, params });
  }

  /** What the page before this one has prepared stands in the chat, to be sent with a tap. */
  private prefill(): void {
    const work = this.getArgument('chat_in_advance_work_model') as WorkCard | undefined;
    const drafts = [
      this.inAdvanceMsg &&
        writeMessage(this.model.targetUid, 'Msg:Txt', { content: this.inAdvanceMsg, extra: '' }),
      work && writeMessage(this.model.targetUid, 'Msg:Customize', workContent(work)),
    ].filter((message) => typeof message === 'object');
    for (const message of drafts) message.sendState = 'prefilled';
    this.traffic.list.add(drafts);
  }

  // Taps on messages

  readonly onInAdvanceMessageSend = (message: Message): void => {
    FirebaseEvent.add(this.getArgument('chat_in_advance_work_model') ? 'AX_WZP_DJFSZX' : 'AX_WGS_DJFSZX');
    if (message.kind === 'text') this.sendTxtMessage(message);
    else void this.traffic.send(message);
  };

  readonly onMessageReSend = (message: Message): void => {
    FirebaseEvent.add('DH_DHQ_ZFDJ');
    void this.traffic.send(message);
  };

  readonly onMessageImageClick = ({ content }: Message): void => {
    FirebaseEvent.add('DH_DHQ_TPDJ');
    if (!content.img_url) return;
    void this.navigationPush(
      'ChatImageViewPage',
      { chat_image_view_url: String(content.img_url) },
      { type: 'fade', isOpaque: false },
    );
  };

  readonly onMessageWorkClick = ({ content }: Message): void => {
    FirebaseEvent.add('DH_DHQ_ZPDJ');
    void WorksBrowserManager.redirect(new WorkCard(content).id);
  };

  readonly onMessageContactClick = ({ content }: Message): void => {
    FirebaseEvent.add('DH_DHQ_ZXXX_DHDJ');
    void PhoneCallManager.nowCall(new InfoCard(content).tel);
  };

  /** The list has been moved: what belongs to writing steps back. */
  readonly onListScroll = (): void => {
    const { model } = this;
    hideKeyboard();
    if (model.isInputActive) model.isInputActive = false;
    if (model.showExtend) model.showExtend = false;
  };

  private readonly onPeerMessage = ({ content }: Message, frame: ImBaseModel): void => {
    if (content.extra !== 'systemAtrio') this.model.isOnline = true;
    if (frame.rawText.includes('聯繫電話')) void this.profiles.offerOnce();
  };
}
