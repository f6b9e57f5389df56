import { toList } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import type { InspirationSource } from '../../models/inspiration_item';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient, tellFailure } from '../../network';
import { addToBoard } from './add_to_board';
import { makeBoard } from './make_board';

/** Picks one of the user's boards, or a new one, and puts the items there. */
export class InspirationSelectController {
  @observableRef accessor inspirationList: readonly InspirationSetItem[];
  /** The boards couldn't be had, which is not to have none. */
  @observable accessor hasFailed = false;
  @observableRef accessor selectedItem: InspirationSetItem | undefined;
  /** Of a board to be made; kept until it is there. */
  @observable accessor name = '';

  constructor(
    boards: readonly InspirationSetItem[],
    private readonly items: readonly InspirationSource[],
  ) {
    this.inspirationList = boards;
  }

  /** The user's boards, with a mark on those that hold the first item already. */
  async load(bind?: AbortSignal): Promise<void> {
    const { source_id, source_type } = this.items[0];
    const params = { per_page: 1000, source_id, source_type };
    try {
      const { data } = await formClient.get('/v1/new_albums', { params, bind });
      this.inspirationList = toList(data).map((board) => new InspirationSetItem(board));
      this.hasFailed = false;
    } catch (failure) {
      tellFailure(failure, '加載失敗');
      this.hasFailed = true;
    }
  }

  select(board: InspirationSetItem): void {
    if (board.isCollect) ToastManager.show('已加入過當前靈感集');
    else this.selectedItem = board;
  }

  /** Picking a board and naming a new one take each other's place. */
  typeName(text: string): void {
    this.name = text;
    if (text) this.selectedItem = undefined;
  }

  /** True when there is a new board. */
  async createInspirationSet(): Promise<boolean> {
    if (!this.name) return false;
    const board = await makeBoard(this.name);
    if (!board) return false;
    ToastManager.show('創建成功');
    this.inspirationList = [board, ...this.inspirationList];
    this.name = '';
    return true;
  }

  /** True when the items are in the picked board, or in a new one if a name for it has been typed since. */
  async addToInspirationSet(): Promise<boolean> {
    if (!this.selectedItem && this.name) {
      if (!(await this.createInspirationSet())) return false;
      this.selectedItem = this.inspirationList[0];
    }
    const board = this.selectedItem;
    if (!board) {
      ToastManager.show('請選擇要加入的靈感集');
      return false;
    }
    return addToBoard(board, this.items);
  }
}
