import { routeManager } from '@atrio/toolkit';
import type { RoutePageName } from '../ui/route_page_name';
import { userInfoManager } from './user_info_manager';

/** The one door for everything that only members may do. */
class LoginManager {
  private isOpen = false;
  /** What goes on after the sign-in: the last thing asked for, since a nervous finger asks twice. */
  private action?: () => void;

  /** Runs the action at once when somebody is signed in, else after a successful sign-in. */
  jumpLogin(from: RoutePageName, action?: () => void): void {
    if (userInfoManager.isLogin) return action?.();
    this.action = action;
    void this.openLoginPage(from);
  }

  /** Opens the sign-in page unless it is open already. */
  async openLoginPage(from?: RoutePageName): Promise<void> {
    if (this.isOpen) return;
    this.isOpen = true;
    const result = await routeManager.pushPage('LoginPage', { loginPageType: from }, { type: 'bottom' });
    const { action } = this;
    this.isOpen = false;
    this.action = undefined;
    if (result === true) action?.();
  }
}

export const loginManager = new LoginManager();
