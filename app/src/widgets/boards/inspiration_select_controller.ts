import { loadManager, ToastManager } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import { formClient, showErrorToast } from '../../network';
import { InspirationSetItem } from './inspiration_set_item';

/** Something to keep in a board, by the platform's name of its kind. */
export interface InspirationItem {
  source_id: string;
  source_type: 'work' | 'img' | 'article' | 'video' | 'topic' | 'company' | 'image';
}

/** Picks one of the user's boards, or a new one, and puts the items there. */
export class InspirationSelectController {
  @observableRef accessor inspirationList: readonly InspirationSetItem[];
  @observableRef accessor selectedItem: InspirationSetItem | undefined;
  /** Of a board to be made; kept until it is there. */
  @observable accessor name = '';

  constructor(
    boards: readonly InspirationSetItem[],
    private readonly items: readonly InspirationItem[],
  ) {
    this.inspirationList = boards;
  }

  select(board: InspirationSetItem): void {
    if (board.isCollect) ToastManager.show('已加入過當前靈感集');
    else this.selectedItem = board;
  }

  async createInspirationSet(): Promise<void> {
    if (!this.name) return;
    loadManager.show();
    await formClient.post('/v1/new_albums', {
      params: { name: this.name },
      callBack: (board) => {
        ToastManager.show('創建成功');
        this.inspirationList = [new InspirationSetItem(board), ...this.inspirationList];
        this.name = '';
      },
      errorCallBack: (error, status) => showErrorToast(error, status, { defaultMsg: '創建失敗' }),
    });
    loadManager.hide();
  }

  /** True when the items are in the picked board. */
  async addToInspirationSet(): Promise<boolean> {
    const board = this.selectedItem;
    if (!board) {
      ToastManager.show('請選擇要加入的靈感集');
      return false;
    }
    let isAdded = false;
    loadManager.show();
    await formClient.post('/v1/new_album_images', {
      params: {
        data: this.items
          .filter((item) => item.source_id)
          .map(({ source_id, source_type }) => ({ source_id, source_type })),
        album_id: board.id,
      },
      callBack: () => {
        isAdded = true;
        ToastManager.show(`已加入到靈感集 ${board.name}`);
      },
      errorCallBack: (error, status) => showErrorToast(error, status, { defaultMsg: '添加失敗' }),
    });
    loadManager.hide();
    return isAdded;
  }
}
