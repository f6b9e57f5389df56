import type { ConversationInfo, User } from '@atrio/larkpost_sdk';
import { observable, observableRef } from 'mobx';
import { readExtend } from '../../im/message_content';
import { PhoneNumber } from '../../models/company_model';
import { userInfoManager } from '../../user';

/** The state of an open chat, but for its messages. */
export class ChatDetailModel {
  /** The peer's name in the chat. */
  targetUid = '';
  /** The page that opened the chat, as the code of a jump description. */
  chatFromType = 203;
  companyId = '';
  /** The peer are the platform's own editors. */
  isEditor = false;
  /** The company has an automatic answer of its own. */
  isAutoReply = true;
  firstAutoReplyPending = true;

  @observableRef accessor conversationInfo: ConversationInfo | undefined;
  @observable accessor isOnline = false;

  @observable accessor inputText = '';
  /** Something has been typed: the buttons for photos give way. */
  @observable accessor isInputActive = false;
  @observable accessor showExtend = false;
  /** The phrase that was put into the input last. */
  @observable accessor commonWordIndex = -1;

  /** Notifications are allowed on this phone, and wanted by the account. */
  @observable accessor devicePushOn = true;
  @observable accessor servicePushOn = true;

  get target(): User | undefined {
    return this.conversationInfo?.target;
  }

  get userRole(): string {
    return readExtend(this.target?.extend ?? '').role;
  }

  /** The company of this chat: the peer's, or a designer's own. Empty while it isn't known. */
  get companyID(): string {
    const { companyId, conversationInfo } = this;
    const side = userInfoManager.role === 'Designer' ? conversationInfo?.user : conversationInfo?.target;
    return companyId || readExtend(side?.extend ?? '').companyID;
  }

  /** The number of a home owner. */
  get userContact(): string {
    return readExtend(this.target?.extend ?? '').userContact;
  }

  /** The numbers of a company. */
  get contact(): PhoneNumber[] {
    const { contact } = readExtend(this.target?.extend ?? '');
    return ['mobile', 'tel']
      .filter((type) => contact[type])
      .map((type) => new PhoneNumber({ contact: contact[type], tel_type: type }));
  }
}

export type SendExtendItem = { icon: string; title: string; type: 'collect' | 'info' | 'work' };

/** What can be sent from the panel below the input. */
export const extendItems = (): SendExtendItem[] =>
  userInfoManager.role === 'Designer'
    ? [{ icon: 'chat_company_work', title: '我的作品', type: 'work' }]
    : [
        { icon: 'chat_user_collect', title: '案例收藏', type: 'collect' },
        { icon: 'chat_user_info', title: '我的裝修訊息', type: 'info' },
      ];
