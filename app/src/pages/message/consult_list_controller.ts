import { RecordLoader } from '@atrio/toolkit';
import { RefreshNotifier, showOptionPicker } from '@atrio/widgets';
import { computed, observable } from 'mobx';
import { userUnreadManager } from '../../account/user_unread';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import { formClient, optionV2, quietly, send, tellFailure } from '../../network';
import type { EventType } from '../../statistics/event_type';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';
import { ConsultConfigModel, ConsultMsgItemModel } from './consult_messages';
import { firstOfDays } from './first_of_days';

type Filter = { status: string; designerEvent?: EventType; ownerEvent?: EventType };

const filters: Filter[] = [
  { status: '' },
  { status: 'no_follow_up', designerEvent: 'XY_SX_SJS_HF_DJ', ownerEvent: 'XY_SX_YZ_HF_DJ' },
  { status: 'following_up', designerEvent: 'XY_SX_SJS_YHF_DJ', ownerEvent: 'XY_SX_YZ_YHF_DJ' },
  { status: 'ignore', designerEvent: 'XY_SX_SJS_HY_DJ', ownerEvent: 'XY_SX_YZ_HY_DJ' },
];

/** How many there are of each kind, and what they can be marked with. */
async function loadConfig(bind: AbortSignal): Promise<ConsultConfigModel> {
  const reply = await formClient.get('hyperf/clues/messages/list/config', { bind });
  return new ConsultConfigModel(reply.data);
}

/** The consultations that a company got, or that a home owner sent. */
export class ConsultListController {
  readonly list = new RefreshNotifier<ConsultMsgItemModel>({
    path: 'hyperf/clues/messages/list',
    item: ConsultMsgItemModel,
    growsAtTop: true,
    // Others in the company mark consultations, too, and new ones come in.
    willLoad: (isLoadMore) => {
      if (isLoadMore) return;
      void this.config.refresh();
      void userUnreadManager.load();
    },
    didFail: tellFailure,
  });
  private readonly config = new RecordLoader(loadConfig);
  @observable accessor selectIndex = 0;
  /** By their ids: what comes anew stays as it was. */
  private readonly expanded = observable.set<string>();
  private readonly toldAsRead = new Set<string>();

  get isDesigner(): boolean {
    return userInfoManager.role === 'Designer';
  }

  @computed get firstOfDays(): ReadonlySet<ConsultMsgItemModel> {
    return firstOfDays(this.list.items, ({ day }) => day);
  }

  /** The filters, with how many there are behind each. */
  get selectTitles(): string[] {
    const config = this.config.record;
    const isOwner = userInfoManager.role === 'User';
    const counted = (title: string, count?: string) => (config ? `${title}(${count})` : title);
    return [
      '全部',
      counted(isOwner ? '待回復' : '待跟進', config?.noFollowUpCount),
      counted(isOwner ? '已回復' : '已跟進', config?.followingUpCount),
      counted('忽略', config?.ignoreCount),
    ];
  }

  /** Whoever comes back finds the rows as they were left, and what has come in above them. */
  onRefresh(): void {
    if (!this.list.items.length) return this.list.retry();
    void this.config.refresh();
    void this.list.renew();
  }

  /** Nothing of the last user's stays. */
  forget(): void {
    this.list.reset();
    this.config.reset();
    this.expanded.clear();
  }

  onBarClick = (index: number): void => {
    if (index === this.selectIndex) return;
    this.selectIndex = index;
    this.expanded.clear();
    const { status, designerEvent, ownerEvent } = filters[index];
    void this.list.ask(status ? { status } : {});
    const event = this.isDesigner ? designerEvent : ownerEvent;
    if (event) FirebaseEvent.add(event);
  };

  isExpanded({ id }: ConsultMsgItemModel): boolean {
    return this.expanded.has(id);
  }

  onExtendClick = ({ id }: ConsultMsgItemModel): void => {
    FirebaseEvent.add(this.isDesigner ? 'XY_SX_SJS_CK' : 'XY_SX_YZ_CK');
    if (this.expanded.delete(id)) return;
    this.expanded.add(id);
    if (this.isDesigner && !this.toldAsRead.has(id)) void this.uploadConsultRead(id);
  };

  /** Once it has failed, the next opening tries again. */
  private async uploadConsultRead(consultID: string): Promise<void> {
    const call = { params: { read_channel: 'app_messages', consultID }, options: optionV2 };
    if (!(await quietly(formClient.patch('api/messages/:consultID/readed', call)))) return;
    this.toldAsRead.add(consultID);
    void userUnreadManager.load();
  }

  /** The company says what has become of the consultation; its label and the counts follow. */
  onMarkBtnClick = async (item: ConsultMsgItemModel): Promise<void> => {
    this.config.record ??= await send(loadConfig);
    const marks = this.config.record?.dealStatus;
    if (!marks) return;
    const index = await showOptionPicker(marks, 0, { isFirm: true });
    if (index === undefined) return;
    const { id, value } = marks[index];
    const call = { params: { id: item.id, deal_status: id }, options: { isRepeatable: true } };
    const path = 'hyperf/clues/messages/set/deal_status';
    const reply = await send(() => formClient.post(path, call), { text: '標記中...' });
    if (!reply) return;
    item.dealStatusCn = value;
    void this.config.refresh();
    await this.list.renew();
  };

  /** Home owners have no use for a call to themselves. */
  onCallNumberClick = ({ number }: ConsultMsgItemModel): void => {
    if (!this.isDesigner) return;
    void PhoneCallManager.nowCall(number);
    FirebaseEvent.add('XY_SJS_BH_DJ');
  };
}
