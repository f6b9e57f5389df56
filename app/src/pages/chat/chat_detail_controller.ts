/*
 * Joins the parts of one chat and passes on what happens around them. Traffic holds the messages,
 * and peer, sending, profiles and writing are built on it in that order, each handed the ones it
 * needs. The page's life, the connection, a change of user and taps all end in calls on these
 * parts. Whether the chat is in sight follows from the app's state and the open layers, and is
 * passed on to traffic. Listeners belong to the scope and end with the page.
 */
import { clock } from '@atrio/basics';
import type { ImBaseModel } from '@atrio/larkpost_sdk';
import { BaseController, layers, ToastManager } from '@atrio/toolkit';
import { ask } from '@atrio/widgets';
import { observable, reaction } from 'mobx';
import { jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { ChatTraffic } from '../../im/chat_traffic';
import { imManager } from '../../im/im_manager';
import { IMOperationManager } from '../../im/im_operation_manager';
import type { Message } from '../../im/message';
import { SentProfile, SentWork } from '../../im/message_content';
import { formClient, optionV2, quietly } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { onUserChange, userInfoManager } from '../../user';
import { loginManager } from '../../user/login_manager';
import { ChatPeer } from './chat_peer';
import { ChatProfiles } from './chat_profiles';
import { ChatSending } from './chat_sending';
import { ChatWriting } from './chat_writing';
import { PushTip } from './push_tip';

/** Pages that open a chat, as codes of a jump description. */
const fromWork = 202;
/**
 * Also stands in when the opener gives no code.
 */
const fromAnywhere = 203;
const fromCompany = 301;

/** One chat, seen by a home owner or by a designer. */
export class ChatDetailController extends BaseController<'ChatDetailPage'> {
  /**
   * Decides which statistics are sent, and goes to the platform as page_type.
   */
  private readonly fromPage = this.args.chat_from_type ?? fromAnywhere;

  readonly traffic = new ChatTraffic(this.args.chat_detail_uid, (message, frame) =>
    this.onPeerMessage(message, frame),
  );
  /**
   * A page that already knows the company passes its id. Otherwise it is empty until the peer's
   * details have come.
   */
  readonly peer = new ChatPeer(this.traffic, this.args.chat_company_id ?? '', () => this.announce());
  readonly sending = new ChatSending(this.traffic, this.peer);
  readonly profiles = new ChatProfiles(this.args.chat_atrio_editor ?? false, this.sending.sendProfile, () => {
    if (this.fromPage === fromWork) FirebaseEventV2.worksDetailEffect(`聯絡_${this.peer.companyID}`);
  });
  /**
   * Takes the peer's name as it is at the opening. If the details later give the peer another
   * name, traffic changes but this argument doesn't.
   */
  readonly writing = new ChatWriting(this.traffic.targetUid, this.peer, this.sending, this.profiles, () => {
    if (this.fromPage === fromCompany) FirebaseEvent.add('SX_JSTX_DHFS');
    FirebaseEvent.add('DH_DHQ_FSDJ');
  });
  readonly pushTip = new PushTip();

  /** The app is in the background. */
  @observable private accessor isAway = false;
  /** The platform has been told of this chat. */
  private isAnnounced = false;

  get isDesigner(): boolean {
    return userInfoManager.role === 'Designer';
  }

  override onInit(): void {
    this.scope.own(this.traffic.follow());
    // In sight means that the app is in front and this is the topmost layer of kind page. A sheet
    // or dialog above doesn't count as covering it, but a pushed page does. The effect runs only
    // when the answer changes.
    this.scope.own(
      reaction(
        () => !this.isAway && layers.open.findLast(({ kind }) => kind === 'page') === this.scope.layer,
        (isInSight) => {
          this.traffic.setInSight(isInSight);
          // The same chat may have been open above and its draft sent or changed there, so the
          // input is brought up to date on return.
          if (isInSight) this.writing.followOthers();
        },
      ),
    );
    // Covers the opening without a token, when onReady skips the details, and every later
    // reconnection.
    this.scope.own(imManager.onConnect(() => this.peer.load()));
    // A visitor writes to a company. Who then signs in as a designer can't.
    if (!this.isDesigner) this.scope.own(onUserChange(() => this.isDesigner && this.pop()));
  }

  /** The messages come first. */
  override onReady(): void {
    if (imManager.imToken) this.peer.load();
    this.pushTip.load();
    void this.profiles.offer();
  }

  /**
   * Details and notification settings can change while the app is in the background, so both are
   * loaded again.
   */
  override onResume(): void {
    this.isAway = false;
    this.peer.load();
    this.pushTip.load();
  }

  override onPause(): void {
    this.isAway = true;
  }

  /** A visitor is asked to sign in, so that answers find the phone; three times a run. */
  override async onBackPress(): Promise<boolean> {
    FirebaseEvent.add('DH_BTL_FH');
    // Returning true lets the page go. The count sits on the manager and is shared by all chats:
    // after three questions in any of them, a visitor leaves unasked.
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
      // The wait is bound to the scope, so it ends early if the page goes away meanwhile.
      await clock.wait(500, this.scope.signal);
      loginManager.jumpLogin();
    }
    // Only a plain "no" leaves the chat. After "yes", or when the question ended without an
    // answer, the page stays open.
    return wantsToSignIn === false;
  }

  /** Home owners' chats are known to the platform, too. */
  private announce(): void {
    // A visitor is turned away before the flag is set, so a later call can still announce the chat
    // once the visitor has signed in. The flag is set before the request goes out, so a failed one
    // isn't repeated.
    if (this.isAnnounced || userInfoManager.role !== 'User') return;
    this.isAnnounced = true;
    const params = {
      target_uid: this.traffic.targetUid,
      page_type: this.fromPage,
      company_id: this.peer.companyID,
    };
    void quietly(formClient.post('api/im/conversations', { options: optionV2, params }));
  }

  // The app bar

  readonly onNavigationInfoClick = async ({ isMessageAvatar = false } = {}): Promise<void> => {
    const { peer, isDesigner } = this;
    if (isDesigner) FirebaseEvent.add(isMessageAvatar ? 'DH_DHQ_YZTXDJ' : 'DH_BTL_YXDJ');
    else FirebaseEvent.add(isMessageAvatar ? 'DH_DHQ_GSTXDJ' : 'DH_BTL_SXDJ');
    // The page before may have known the company.
    if ((isDesigner || !peer.companyID) && !(await peer.waitUntilKnown())) return;

    // Reached by a designer only once the peer is known, since the page needs role and company. If
    // the details come without a company, a home owner sees the toast.
    if (isDesigner) IMOperationManager.toUserInfoPage(peer.companyID, this.traffic.targetUid, peer.role);
    else if (peer.companyID) jumpCompanyDetailPage(peer.companyID);
    else ToastManager.show('error 404');
  };

  /** Calls the home owner. A company has several numbers, which the page shows. */
  readonly onNavigationPhoneClick = (): void => {
    FirebaseEvent.add('DH_BTL_ZDDJ');
    if (this.isDesigner) void PhoneCallManager.nowCall(this.peer.userContact);
  };

  // Taps on messages

  readonly onMessageImageClick = ({ content }: Message): void => {
    FirebaseEvent.add('DH_DHQ_TPDJ');
    // A picture message without an address is counted as a tap but opens nothing.
    if (!content.img_url) return;
    void this.push(
      'ChatImageViewPage',
      { chat_image_view_url: String(content.img_url) },
      { type: 'fade', isOpaque: false },
    );
  };

  readonly onMessageWorkClick = ({ content }: Message): void => {
    FirebaseEvent.add('DH_DHQ_ZPDJ');
    void WorksBrowserManager.redirect(new SentWork(content).id);
  };

  readonly onMessageContactClick = ({ content }: Message): void => {
    FirebaseEvent.add('DH_DHQ_ZXXX_DHDJ');
    void PhoneCallManager.nowCall(new SentProfile(content).tel);
  };

  private onPeerMessage({ content, targetUid }: Message, frame: ImBaseModel): void {
    // Messages marked systemAtrio don't show that the peer is there, so they leave the online
    // state alone.
    if (content.extra !== 'systemAtrio') this.peer.isOnline = true;
    // Searches the whole frame as text, so the words count wherever they stand in it. offerOnce
    // keeps a second such message from asking again.
    if (frame.rawText.includes('聯繫電話')) void this.profiles.offerOnce(targetUid);
  }
}
