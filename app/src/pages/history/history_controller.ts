import { BaseController } from '@atrio/toolkit';
import { ask } from '@atrio/widgets';
import { computed, observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import type { AppJumpModel } from '../../models/app_jump_model';
import type { ImageDetailModel } from '../../models/image_detail_model';
import type { OldWorkModel } from '../../models/work_model';
import { formClient, optionV2, send } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { type HistoryKind, HistoryLists } from './history_lists';

export const historyTitles: Record<HistoryKind, string> = {
  work: '案例',
  img: '圖片',
  article: '文章',
  topic: '專題',
  video: '影音',
  company: '公司',
};

/** What the user has looked at: to find it again, or to forget it. */
export class HistoryController extends BaseController {
  readonly kinds: readonly HistoryKind[] = ['work', 'img', 'article', 'topic', 'video'];
  /** Entries are ticked instead of opened. */
  readonly isSelectMode: boolean = false;
  readonly lists = new HistoryLists();
  @observable accessor index = 0;

  @computed get canClear(): boolean {
    return this.lists[this.kinds[this.index]].items.length > 0;
  }

  onTabBarClick = (index: number): void => {
    FirebaseEventV2.historyElement(`tab_${historyTitles[this.kinds[index]]}`);
    this.index = index;
  };

  onPageChanged = (index: number): void => {
    this.index = index;
  };

  /** Forgets all of the kind in view. */
  navigationClearSelect = async (): Promise<void> => {
    const sourceType = this.kinds[this.index];
    if (!(await ask({ content: '確認刪除?', yes: '確認', no: '取消', isSmall: true }))) return;
    const call = { params: { sourceType }, options: optionV2 };
    if (!(await send(() => formClient.delete('api/user/browses', call)))) return;
    const list = this.lists[sourceType];
    list.cancel();
    list.items = [];
    list.footer = 'ended';
  };

  /** A tap on an entry: ticks it, or does what it does on the page of its own. */
  private tap(entry: { selected: boolean }, open: () => void): void {
    if (this.isSelectMode) entry.selected = !entry.selected;
    else open();
  }

  worksListSelect = (work: OldWorkModel): void =>
    this.tap(work, () => void WorksBrowserManager.redirect(work.id));

  imageListSelect = (picture: ImageDetailModel): void => this.tap(picture, () => this.openPicture(picture));

  /** Articles, topics, videos and companies say themselves where they lead. */
  listSelect = (entry: { selected: boolean; appJumpModel: AppJumpModel }): void =>
    this.tap(entry, () => appJump(entry.appJumpModel));

  onCompanyTap = ({ appJumpModel }: { appJumpModel: AppJumpModel }): void => appJump(appJumpModel);

  onWorksAppear({ id }: OldWorkModel): void {
    FirebaseEvent.add('ALBG_ID', { parameter: id });
  }

  /** The viewer goes on with the same list by itself. */
  private openPicture(picture: ImageDetailModel): void {
    const { items, page } = this.lists.img;
    const pictures = {
      imageSource: 'history',
      imageRequestParams: { sourceType: 'img', page },
      imageListData: items,
      imagePageViewIndex: items.indexOf(picture),
    } as const;
    void this.push('PictureViewerPage', pictures, { type: 'fade', isOpaque: false });
  }
}
