import { isRefusal, RequestFailure, strict } from '@atrio/network';
import { routeManager } from '@atrio/toolkit';
import { tryToken } from '../../account/begin_session';
import { formClient } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import type { UserInfo } from '../../user';

/** Where the platform takes credentials, or the token of an outside account. */
export type SignInPath = 'v1/authorizations' | `v1/socials/${'google' | 'facebook'}/authorizations`;

/** Signs in with credentials. */
export class SignIn {
  /** What they have brought so far: a one-time code brings no second token. */
  private readonly tokens = new Map<string, string>();

  /** Loads who comes with them. When that fails, or `signal` calls it off, all is as it was before. */
  async requestUser(
    path: SignInPath,
    credentials: Record<string, string>,
    loginFrom: string,
    signal: AbortSignal,
  ): Promise<UserInfo> {
    const key = JSON.stringify(credentials);
    if (!this.tokens.has(key)) {
      const options = { isRepeatable: credentials.login_type === 'password' };
      const reply = await formClient.post(path, { params: credentials, options, bind: signal });
      FirebaseEventV2.loginType(loginFrom);
      this.tokens.set(key, strict.text(reply.access_token));
    }
    try {
      return await tryToken(this.tokens.get(key)!, signal);
    } catch (failure) {
      if (failure instanceof RequestFailure && isRefusal(failure.status)) this.tokens.delete(key);
      throw failure;
    }
  }
}

/** Who came with an outside account may add a phone number, so that companies can call back. */
export function jumpPhoneVerifyPage({ role, regType, mobile }: UserInfo): void {
  if (role !== 'designOwner' || regType === 'mobile' || mobile) return;
  void routeManager.pushPage('PhoneVerifyPage', { canSkip: true });
}
