import { ToastManager } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import type { InspirationSource } from '../../models/inspiration_item';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import { addToBoard } from './add_to_board';
import { makeBoard } from './make_board';

/** Picks one of the user's boards, or a new one, and puts the items there. */
export class InspirationSelectController {
  @observableRef accessor inspirationList: readonly InspirationSetItem[];
  @observableRef accessor selectedItem: InspirationSetItem | undefined;
  /** Of a board to be made; kept until it is there. */
  @observable accessor name = '';

  constructor(
    boards: readonly InspirationSetItem[],
    private readonly items: readonly InspirationSource[],
  ) {
    this.inspirationList = boards;
  }

  select(board: InspirationSetItem): void {
    if (board.isCollect) ToastManager.show('已加入過當前靈感集');
    else this.selectedItem = board;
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

  /** True when the items are in the picked board, or in a new one if a name for it has been typed. */
  async addToInspirationSet(): Promise<boolean> {
    if (this.name) {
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
