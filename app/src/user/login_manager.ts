import { type Layer, layers, routeManager } from '@atrio/toolkit';
import { when } from 'mobx';
import { userInfoManager } from './user_info_manager';

/** The one door for everything that only members may do. */
class LoginManager {
  /** What goes on after the sign-in: the last thing asked for, since a nervous finger asks twice. */
  private action?: () => void;
  private page?: Layer;

  /** Runs the action at once when somebody is signed in, else after a successful sign-in. */
  jumpLogin(action?: () => void): void {
    if (userInfoManager.isLogin) return action?.();
    this.action = action;
    void this.openLoginPage();
  }

  /** Whether the sign-in page is open, with no other page over it. */
  get isInFront(): boolean {
    return layers.open.findLast(({ kind }) => kind === 'page')?.name === 'LoginPage';
  }

  /** The open sign-in page, also beneath other pages. */
  get opened(): Layer | undefined {
    return layers.open.find(({ name }) => name === 'LoginPage');
  }

  /** Settles when none is open, or only the one that was so `before`. */
  left(before?: Layer): Promise<void> {
    return when(() => !this.opened || this.opened === before);
  }

  /** Opens the sign-in page unless it is in front. One that lies below another page makes way for the new one. */
  async openLoginPage(): Promise<void> {
    if (this.isInFront) return;
    const old = this.opened;
    const closed = routeManager.pushPage('LoginPage', {}, { type: 'bottom' });
    const page = layers.top;
    this.page = page;
    old?.close();
    const result = await closed;
    if (this.page !== page) return;
    const { action } = this;
    this.action = undefined;
    if (result === true) action?.();
  }
}

export const loginManager = new LoginManager();
