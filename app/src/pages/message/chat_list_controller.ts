import { ContactConversation, type ImBaseModel, ImFailure } from '@atrio/larkpost_sdk';
import { appInfo } from '@atrio/plugins';
import { type Outcome, PagedLoader, type PageScope, routeManager, ToastManager } from '@atrio/toolkit';
import { reaction } from 'mobx';
import { forgetChat } from '../../im/chat_traffic';
import { imManager } from '../../im/im_manager';
import { Message } from '../../im/message';
import { readExtend } from '../../im/message_content';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { onSignOut } from '../../user';

/** The user's chats, the most recent first, as long as the page is open. */
export class ChatListController {
  readonly list = new PagedLoader<ContactConversation>(async (page) => {
    await imManager.ready();
    return imManager.conversation.list(page);
  });

  private renewal?: Promise<void>;

  constructor(scope: PageScope) {
    const reload = () => void this.renew();
    scope.own(imManager.listen((frame) => this.receive(frame)));
    scope.own(imManager.onConnect(reload));
    scope.own(reaction(() => imManager.movedChats, reload));
    scope.own(onSignOut(() => this.list.reset()));
    reload();
    routeManager.preload('ChatDetailPage').catch(() => undefined); // else the first tap waits for its code
  }

  readonly refresh = (): Promise<void> => this.tellFailure(this.list.refresh());
  /** What has been read on another device, nobody tells. The first rows come by themselves. */
  onTabTap(): void {
    if (this.list.hasLoaded) void this.renew();
  }

  /** All that is here anew: whoever works down the list keeps the place. */
  private async renew(): Promise<void> {
    if (!this.list.hasLoaded) return this.refresh();
    const renewal = this.list.renew();
    this.renewal = renewal;
    await renewal;
    if (this.renewal === renewal) this.renewal = undefined;
  }

  readonly loadMore = (): Promise<void> => this.tellFailure(this.list.loadMore());

  /** A list without entries shows by itself that it failed. */
  private async tellFailure(loading: Promise<Outcome<unknown>>): Promise<void> {
    const outcome = await loading;
    if (outcome === 'superseded' || 'answer' in outcome || !this.list.items.length) return;
    ToastManager.show(outcome.error instanceof ImFailure ? outcome.error.message : '數據載入失敗!');
  }

  readonly onListItemClick = async ({ uid, extend }: ContactConversation): Promise<void> => {
    FirebaseEvent.add('XL_XXTAB_DHKPDJ');
    FirebaseEvent.add('XY_XX_TAB_DHKPDJ');
    await routeManager.pushPage('ChatDetailPage', {
      chat_detail_uid: uid,
      chat_company_id: readExtend(extend).companyID,
    });
    await imManager.reading; // else the list may be faster, and still count what was seen
    await this.renew();
  };

  /** After the user has confirmed it; the row goes once the service has forgotten the chat. */
  readonly delete = async ({ uid }: ContactConversation): Promise<void> => {
    if (!(await imManager.conversation.delete(uid))) return ToastManager.show('刪除失敗，請稍後再試');
    forgetChat(uid);
    this.list.remove([uid]);
    imManager.countSoon();
  };

  /** A new message brings its chat to the top, also one that the user wrote on another device. */
  private receive(frame: ImBaseModel): void {
    const isOwn = frame.type === 'Sys:Sync';
    if (!(frame.isMessage || isOwn)) return;
    // The answer on its way may be older than the message.
    if (this.list.isRefreshing) return void this.refresh();
    if (this.renewal) return void this.renew();
    if (!this.list.hasLoaded) return;
    const { fromUid, targetUid, sendTime, type, content } = new Message(
      isOwn ? frame.contentMap : frame.data,
    );
    const peer = isOwn ? targetUid : fromUid;
    const row = this.list.items.find(({ uid }) => uid === peer);
    // Whoever answers on another device has read there what came before.
    const isReadElsewhere = isOwn && content.imei !== appInfo.appImei;
    if (!row || isReadElsewhere) return void this.addChat(peer);
    const new_msg_count = isOwn ? row.newMsgCount : row.newMsgCount + 1;
    const news = { last_message: { type, content }, last_time: sendTime, new_msg_count };
    this.putFirst(new ContactConversation({ ...row.toJson(), ...news }));
  }

  private async addChat(uid: string): Promise<void> {
    const rows = await imManager.conversation.list().catch(() => []);
    const row = rows.find((item) => item.uid === uid);
    if (row) this.putFirst(row);
  }

  private putFirst(row: ContactConversation): void {
    this.list.items = this.list.items.filter(({ uid }) => uid !== row.uid);
    this.list.addFirst(row);
  }
}
