import type { ConversationInfo, User } from '@atrio/larkpost_sdk';
import { strict } from '@atrio/network';
import { PageScope, RecordLoader } from '@atrio/toolkit';
import { observable, when } from 'mobx';
import type { ChatTraffic } from '../../im/chat_traffic';
import { imManager } from '../../im/im_manager';
import { readExtend } from '../../im/message_content';
import { PhoneNumber } from '../../models/company_model';
import { formClient, send } from '../../network';
import { onUserChange, userInfoManager } from '../../user';

/** Who takes part in the chats that were open before, so that names stand there at once the next time. */
const known = new Map<string, ConversationInfo>();
onUserChange(() => known.clear());

/** The other side of a chat: a company, or to a designer a home owner. */
export class ChatPeer {
  @observable accessor isOnline = false;
  private readonly closing = PageScope.current.signal;

  private readonly info = new RecordLoader(
    async () => {
      await imManager.ready();
      return imManager.conversation.info(this.traffic.targetUid);
    },
    (info) => this.take(info),
  );

  /** The company has an automatic answer of its own. */
  private readonly autoReply = new RecordLoader(async (bind) => {
    const params = { companyID: this.companyID };
    const card = await formClient.get('api/companies/:companyID/card', { params, bind });
    return strict.flag(card.is_auto_reply);
  });

  constructor(
    private readonly traffic: Pick<ChatTraffic, 'targetUid' | 'rename'>,
    /** The company, where the page before knows it. */
    private readonly knownCompany: string,
    private readonly didLoad: () => void,
  ) {
    this.info.record = known.get(traffic.targetUid);
  }

  load(): void {
    void this.loadOnlineState();
    void this.info.refresh();
  }

  get user(): User | undefined {
    return this.info.record?.target;
  }

  private get extend() {
    return readExtend(this.user?.extend ?? '');
  }

  get role(): string {
    return this.extend.role;
  }

  /** The company of this chat: the peer's, or a designer's own. Empty while it isn't known. */
  get companyID(): string {
    const { record } = this.info;
    const side = userInfoManager.role === 'Designer' ? record?.user : record?.target;
    return this.knownCompany || readExtend(side?.extend ?? '').companyID;
  }

  /** The number of a home owner. */
  get userContact(): string {
    return this.extend.userContact;
  }

  /** The numbers of a company. */
  get contact(): PhoneNumber[] {
    const { contact } = this.extend;
    return ['mobile', 'tel']
      .filter((type) => contact[type])
      .map((type) => new PhoneNumber({ contact: contact[type], tel_type: type }));
  }

  /** So it is taken to be until the company's card says otherwise. */
  get hasAutoReply(): boolean {
    return this.autoReply.record ?? true;
  }

  /**
   * For a tap that needs the details of the chat: covers the page until they are here. False when they can't be had,
   * which is told.
   */
  async waitUntilKnown(): Promise<boolean> {
    const { info } = this;
    if (info.record) return true;
    const record = await send(
      async (signal) => {
        void info.retry();
        info.begin();
        await when(() => info.status !== 'loading', { signal: AbortSignal.any([signal, this.closing]) });
        if (info.hasFailed) throw info.failure;
        return info.record;
      },
      { mayStop: true },
    );
    return record !== undefined;
  }

  private async loadOnlineState(): Promise<void> {
    const isOnline = await imManager.conversation.isOnline(this.traffic.targetUid);
    if (isOnline !== undefined) this.isOnline = isOnline;
  }

  private take(info: ConversationInfo): void {
    const { uid } = info.target;
    if (uid && uid !== this.traffic.targetUid) this.traffic.rename(uid);
    known.set(this.traffic.targetUid, info);
    this.didLoad();
    if (this.companyID) void this.autoReply.refresh();
  }
}
