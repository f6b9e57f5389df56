import { loose, toMap } from '@atrio/network';
import { jsonClient, quietly } from '../../network';
import { whenScreenIsFree } from '../../ui/free_screen';
import { userInfoManager } from '../../user';
import { askToAgree, askToReconsider } from './user_terms_dialogs';

/** Asks members to agree to changed terms: once a run, and until they do or leave. */
export class UserTerms {
  /** Who has been asked. */
  private askedId = '';

  async check(): Promise<void> {
    const { userId } = userInfoManager;
    const reply = await quietly(jsonClient.get('api/user/popboxs'));
    if (!loose.flag(toMap(reply?.data).is_show) || this.askedId === userId) return;
    this.askedId = userId;
    await whenScreenIsFree(async () => {
      while (userInfoManager.userId === userId) {
        const answer = await askToAgree();
        if (answer || (answer === false && (await askToReconsider()))) return;
      }
    });
  }
}
