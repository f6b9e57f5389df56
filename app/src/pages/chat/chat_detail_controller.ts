import { clock } from '@atrio/basics';
import type { ConversationInfo, ImBaseModel } from '@atrio/larkpost_sdk';
import { strict } from '@atrio/network';
import { permissions, systemSettings } from '@atrio/plugins';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { ask } from '@atrio/widgets';
import { jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { ChatTraffic } from '../../im/chat_traffic';
import { imManager } from '../../im/im_manager';
import { IMOperationManager } from '../../im/im_operation_manager';
import type { Message } from '../../im/message';
import { InfoCard, WorkCard } from '../../im/message_content';
import { formClient, optionV2 } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { onUserChange, userInfoManager } from '../../user';
import { loginManager } from '../../user/login_manager';
import { ChatDetailModel } from './chat_detail_model';
import { ChatProfiles } from './chat_profiles';
import { ChatWriting } from './chat_writing';

/** Who takes part in the chats that were open before, so that names stand there at once the next time. */
const known = new Map<string, ConversationInfo>();
onUserChange(() => known.clear());

/** One chat, seen by a home owner or by a designer. */
export class ChatDetailController extends BaseController {
  readonly model = new ChatDetailModel();
  readonly traffic: ChatTraffic;
  readonly writing: ChatWriting;
  readonly profiles: ChatProfiles;
  /** The platform has been told of this chat. */
  private isAnnounced = false;

  constructor() {
    super();
    const { model } = this;
    model.targetUid = this.getArgument('chat_detail_uid') ?? '';
    model.chatFromType = this.getArgument('chat_from_type') ?? model.chatFromType;
    model.companyId = this.getArgument('chat_company_id') ?? '';
    model.isEditor = this.getArgument('chat_atrio_editor') ?? false;
    model.conversationInfo = known.get(model.targetUid);
    this.traffic = new ChatTraffic(model.targetUid, this.onPeerMessage);
    this.writing = new ChatWriting(this);
    this.profiles = new ChatProfiles(this);
  }

  get isDesigner(): boolean {
    return userInfoManager.role === 'Designer';
  }

  /** A text that the page before this one has prepared. */
  get inAdvanceMsg(): string {
    return this.getArgument('chat_in_advance_msg') ?? '';
  }

  get inAdvanceWork(): WorkCard | undefined {
    return this.getArgument('chat_in_advance_work_model') as WorkCard | undefined;
  }

  override onInit(): void {
    this.scope.own(this.traffic.follow());
    void this.scope.layer?.closed.then(() => this.traffic.setInSight(false)); // the way out takes a moment
    this.scope.own(imManager.onConnect(() => void this.loadPeer()));
    this.writing.prefill();
  }

  /** The messages come first. */
  override onReady(): void {
    if (imManager.imToken) void this.loadPeer();
    void this.loadPushState();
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
  override async onBackPress(): Promise<boolean> {
    FirebaseEvent.add('DH_BTL_FH');
    if (userInfoManager.isLogin || imManager.loginPromptCount >= 3) return true;
    imManager.loginPromptCount++;
    const wantsToSignIn = await ask({
      title: '登入Atrio室內設計',
      content: '現在登入Atrio，回覆訊息才能 正確推播到您的手機唷',
      yes: '登入',
      no: '暫不',
      isSmall: true,
    });
    if (wantsToSignIn) {
      await clock.wait(500, this.scope.signal);
      // A designer can't write to companies.
      loginManager.jumpLogin(() => this.isDesigner && this.pop());
    }
    return wantsToSignIn === false;
  }

  // What is known of the peer

  private async loadPeer(): Promise<void> {
    const { model } = this;
    void this.loadOnlineState();
    const info = await imManager.conversation.info(model.targetUid);
    if (!info) return;
    const { uid } = info.target;
    if (uid && uid !== model.targetUid) {
      model.targetUid = uid;
      this.traffic.rename(uid);
    }
    model.conversationInfo = info;
    known.set(model.targetUid, info);
    if (!this.isAnnounced && userInfoManager.role === 'User') void this.createConversation();
    const { companyID } = model;
    if (!companyID) return;
    await formClient.get('api/companies/:companyID/card', {
      bind: this.scope.signal,
      params: { companyID },
      callBack: ({ is_auto_reply }) => {
        model.isAutoReply = strict.flag(is_auto_reply);
      },
    });
  }

  private async loadOnlineState(): Promise<void> {
    const isOnline = await imManager.conversation.isOnline(this.model.targetUid);
    if (isOnline !== undefined) this.model.isOnline = isOnline;
  }

  private async createConversation(): Promise<void> {
    this.isAnnounced = true;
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
        model.servicePushOn = strict.flag(is_open_push);
      },
    });
  }

  readonly openPushSwitch = (): void => {
    const { devicePushOn, servicePushOn } = this.model;
    if (!devicePushOn) void this.allowNotifications();
    else if (!servicePushOn) void this.push('PushPage');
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

  // Taps on messages

  readonly onMessageImageClick = ({ content }: Message): void => {
    FirebaseEvent.add('DH_DHQ_TPDJ');
    if (!content.img_url) return;
    void this.push(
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

  private readonly onPeerMessage = ({ content, targetUid }: Message, frame: ImBaseModel): void => {
    if (content.extra !== 'systemAtrio') this.model.isOnline = true;
    if (frame.rawText.includes('聯繫電話')) void this.profiles.offerOnce(targetUid);
  };
}
