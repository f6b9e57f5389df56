import { type JsonMap, toList, toMap } from '@atrio/network';
import { loadManager, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { showConsultDialog } from '../../actions/consult_manager';
import { imManager } from '../../im/im_manager';
import { infoContent } from '../../im/message_content';
import { CompanyModel } from '../../models/company_model';
import { type DecorationItem, decorationDataManager } from '../../models/decoration_data';

/** Sends what somebody wants for a home to the companies chosen for it. */
export class DecorationSender {
  /** Ends the lists with their sheet. */
  private readonly end = new AbortController();
  readonly lists = {
    收藏的設計公司: this.listOf('v1/collect_company_list', (entry) => entry),
    最近瀏覽: this.listOf('v1/browse_companies', (entry) => entry.source),
  };
  /** By their accounts in the chat: one that stands in both lists is chosen once. */
  readonly chosen = observable.set<string>();

  constructor(private readonly profile: DecorationItem) {
    for (const list of Object.values(this.lists)) void list.refresh();
  }

  dispose = (): void => this.end.abort();

  toggle({ userId }: CompanyModel): void {
    if (!this.chosen.delete(userId)) this.chosen.add(userId);
  }

  /** True when all have it; those that don't stay chosen, for another try. */
  async send(): Promise<boolean> {
    const profile = await this.completeProfile();
    if (!profile) return false;
    await loadManager.cover(async () => {
      if (!imManager.imToken) await imManager.start();
      await Promise.all([...this.chosen].map((uid) => this.sendMsg(uid, profile)));
    });
    const isSent = !this.chosen.size;
    ToastManager.show(isSent ? '已發送' : '發送裝修需求失敗');
    if (isSent) void decorationDataManager.refresh();
    return isSent;
  }

  private async sendMsg(uid: string, profile: DecorationItem): Promise<void> {
    if (await imManager.message.send(JSON.stringify(infoContent(profile)), uid)) this.chosen.delete(uid);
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
    return new RefreshNotifier<CompanyModel>({
      path,
      jsonParse: ({ data }) => toList(data).map((entry) => new CompanyModel(companyIn(toMap(entry)))),
      bind: this.end.signal,
    });
  }
}
