import { flag, from, type JsonMap, Model, toList, toMap } from '@atrio/network';
import { loadManager, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { showConsultDialog } from '../../actions/consult_manager';
import { imManager } from '../../im/im_manager';
import { infoContent } from '../../im/message_content';
import { CompanyModel } from '../../models/company_model';
import { type DecorationItem, decorationDataManager } from '../../models/decoration_data';
import { isRecent, sendOnce } from '../../network';

/** A company to choose. Only some lists tell of those that take no messages. */
export class Receiver extends Model({
  ...CompanyModel.fields,
  hasIm: from('has_im', flag.or(true)),
}) {}

/** Sends what somebody wants for a home to the companies chosen for it. */
export class DecorationSender {
  /** Ends the lists with their sheet. */
  private readonly end = new AbortController();
  readonly lists = {
    收藏的設計公司: this.listOf('v1/collect_company_list', (entry) => entry),
    最近瀏覽: this.listOf('v1/browse_companies', (entry) => entry.source),
  };
  /** By their accounts in the chat: one that stands in both lists is chosen once. */
  readonly chosen = observable.map<string, Receiver>();

  constructor(private readonly profile: DecorationItem) {
    for (const list of Object.values(this.lists)) void list.refresh();
    void decorationDataManager.refresh(); // another device may have changed it
  }

  dispose = (): void => this.end.abort();

  toggle(company: Receiver): void {
    const { userId } = company;
    if (!this.chosen.delete(userId)) this.chosen.set(userId, company);
  }

  /** True when all have it; those that don't stay chosen, for another try. */
  async send(): Promise<boolean> {
    const profile = await this.completeProfile();
    if (!profile) return false;
    const asked = this.chosen.size;
    const reason = await loadManager.cover(() => this.sendToAll(profile));
    const left = [...this.chosen.values()];
    if (left.length) {
      const names = left.map(({ name }) => name).join('、');
      const failed = left.length < asked ? `${names}沒有收到` : '發送裝修需求失敗';
      ToastManager.show(reason ? `${failed}：${reason}` : failed);
      return false;
    }
    ToastManager.show('已發送');
    void decorationDataManager.refresh();
    return true;
  }

  /** Companies that have got it are no longer chosen; answers why others haven't. */
  private async sendToAll(profile: DecorationItem): Promise<string> {
    const card = infoContent(profile);
    let reason = '';
    const sendTo = async (uid: string) => {
      try {
        await imManager.ready();
        const post = () => imManager.message.send(JSON.stringify(card), uid);
        await sendOnce([uid, card], post, () => findCard(uid, card));
        this.chosen.delete(uid);
      } catch (failure) {
        reason ||= (failure as Error).message;
      }
    };
    await Promise.all([...this.chosen.keys()].map(sendTo));
    return reason;
  }

  /** Companies need a name and a number to call: the platform makes the number from the one given in the form. */
  private async completeProfile(): Promise<DecorationItem | undefined> {
    const { profile } = this;
    const isComplete = ({ phoneForward, nickname }: DecorationItem) => phoneForward && nickname;
    const newest = () => decorationDataManager.items.find(({ id }) => id === profile.id) ?? profile;
    if (isComplete(newest())) return newest();
    ToastManager.show('請填寫行動電話及稱呼');
    if (!(await showConsultDialog(newest()))) return undefined;
    await loadManager.cover(() => decorationDataManager.refresh());
    if (isComplete(newest())) return newest();
    ToastManager.show('發送裝修需求失敗');
    return undefined;
  }

  private listOf(path: string, companyIn: (entry: JsonMap) => unknown) {
    return new RefreshNotifier<Receiver>({
      path,
      jsonParse: ({ data }) => toList(data).map((entry) => new Receiver(companyIn(toMap(entry)))),
      bind: this.end.signal,
    });
  }
}

/** What this company was sent in the same words just now is the same card. */
async function findCard(uid: string, card: JsonMap): Promise<JsonMap | undefined> {
  const messages = await imManager.message.history(uid);
  return messages.find(({ content, send_time }) => {
    const sent = toMap(content);
    return isRecent(send_time) && Object.keys(card).every((name) => sent[name] === card[name]);
  });
}
