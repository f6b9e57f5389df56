import type { JsonMap } from '@atrio/network';
import { routeManager } from '@atrio/toolkit';
import { userInfoManager } from '../user';
import { loginManager } from '../user/login_manager';

/** A picked work, as the chat sends it. */
type Sendable = { toMessage: JsonMap };
type OnPicked = (works: readonly Sendable[]) => void;

/** Opens what belongs to a chat and is for members only. */
export const IMOperationManager = {
  /** Shows a designer whom he is writing with. */
  toUserInfoPage(companyID: string, userId: string, userRole: string): void {
    forMembers(() => routeManager.pushPage('UserInfoPage', { companyID, userId, userRole }));
  },

  /** Lets a designer pick some of the company's works. */
  sendWorksFromCompany(companyID: string, onPicked: OnPicked): void {
    forMembers(() => routeManager.pushPage('SendWorksCompanyPage', { companyID }), onPicked);
  },

  /** Lets a home owner pick some of the works that were collected. A visitor may turn out to be a designer. */
  sendWorksFromUser(onPicked: OnPicked): void {
    const open = async () => userInfoManager.role === 'User' && routeManager.pushPage('SendWorksUserPage');
    forMembers(open, onPicked);
  },
};

function forMembers(open: () => Promise<unknown>, onPicked?: OnPicked): void {
  loginManager.jumpLogin(async () => {
    if (!userInfoManager.isLogin) return;
    const picked = await open();
    if (Array.isArray(picked)) onPicked?.(picked);
  });
}
