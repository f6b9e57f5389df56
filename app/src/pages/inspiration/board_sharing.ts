import { contactOf } from '@atrio/basics';
import { from, int, Model, text, toList } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import type { OstraShareModel } from '../../actions/share_ext';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient, send, sendOnce, untilGone } from '../../network';

/** Somebody who may change a board together with its creator. */
class CooperationUser extends Model({ userId: from('user_id', int), avatar: text, contact: text }) {}

const usersPath = 'v1/new_albums/:albumId/users';

type Told = {
  /** An invited account is told of the board. */
  onNotice: () => void;
  /** Other accounts may take part now, or no longer. */
  onStateChanged?: (state: number) => void;
};

/** Who may see and change a board. Nothing here changes before the platform has agreed. */
export class BoardSharing {
  @observableRef accessor users: readonly CooperationUser[] = [];
  /** Of the account to invite. */
  @observable accessor mobile = '';

  constructor(
    readonly board: InspirationSetItem,
    readonly told: Told,
  ) {}

  get shareModel(): OstraShareModel {
    return { link: this.board.shareUrl };
  }

  async choose(state: 0 | 1): Promise<void> {
    if (state === this.board.collaborativeState || !(await this.updateCooperationState(state))) return;
    this.told.onStateChanged?.(state);
  }

  /** Lets listed accounts take part, and loads who they are. */
  async openList(): Promise<boolean> {
    if (!(await this.updateCooperationState(1))) return false;
    const users = await send(() => this.loadUsers(), { failed: '加載失敗' });
    if (users) this.users = users;
    return Boolean(users);
  }

  /** True when somebody has been added. */
  async invite(): Promise<boolean> {
    const mobile = contactOf(this.mobile);
    if (!mobile) ToastManager.show('請輸入行動電話號碼');
    const user = mobile && (await send(() => this.add(mobile), { failed: '添加失敗' }));
    if (!user) return false;
    this.users = [user, ...this.users];
    this.mobile = '';
    return true;
  }

  async remove({ userId }: CooperationUser): Promise<void> {
    const params = { albumId: this.board.id, user_id: `${userId}` };
    const removal = () => untilGone(formClient.delete(usersPath, { params }));
    if (!(await send(removal, { failed: '移除失敗' }))) return;
    this.users = this.users.filter((user) => user.userId !== userId);
  }

  private async updateCooperationState(state: 0 | 1): Promise<boolean> {
    const params = { albumId: this.board.id, state };
    const path = 'v1/new_albums/:albumId/collaborative_state';
    const reply = await send(() => formClient.patch(path, { params }), { failed: '修改失敗' });
    if (reply) this.board.collaborativeState = state;
    return Boolean(reply);
  }

  private async loadUsers(): Promise<CooperationUser[]> {
    const { data } = await formClient.get(usersPath, { params: { albumId: this.board.id } });
    return toList(data).map((user) => new CooperationUser(user));
  }

  private add(mobile: string): Promise<CooperationUser> {
    const params = { albumId: this.board.id, mobile };
    return sendOnce(
      [usersPath, params],
      async () => new CooperationUser(await formClient.post(usersPath, { params })),
      async () => (await this.loadUsers()).find(({ contact }) => contact === mobile),
    );
  }
}
