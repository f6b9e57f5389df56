import { routeManager } from '@atrio/toolkit';
import { userInfoManager } from '../common/user/user_info_manager';
import type { RoutePageName } from '../routes/route_page_name';

/** The one door for everything that only members may do. */
class LoginManager {
  private isOpen = false;

  /** Runs the action at once when somebody is signed in, else after a successful sign-in. */
  jumpLogin(from: RoutePageName, action?: () => void): void {
    if (userInfoManager.isLogin) action?.();
    else void this.openLoginPage(from).then((isSignedIn) => isSignedIn && action?.());
  }

  /** Opens the sign-in page unless it is open already; true when it ended with a sign-in. */
  async openLoginPage(from?: RoutePageName): Promise<boolean> {
    if (this.isOpen) return false;
    this.isOpen = true;
    const result = await routeManager.pushPage('LoginPage', { loginPageType: from }, { type: 'bottom' });
    this.isOpen = false;
    return result === true;
  }
}

export const loginManager = new LoginManager();
