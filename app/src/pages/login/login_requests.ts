import { strict } from '@atrio/network';
import { routeManager } from '@atrio/toolkit';
import { loadUser } from '../../account/begin_session';
import { formClient } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { type UserInfo, VersionCacheManager } from '../../user';

/** Where the platform takes credentials, or the token of an outside account. */
export type SignInPath = 'v1/authorizations' | `v1/socials/${'google' | 'facebook'}/authorizations`;

/**
 * Trades credentials for an access token and loads whose it is. When that fails, or `signal` calls it off,
 * nothing of it is left.
 */
export async function requestUser(
  path: SignInPath,
  credentials: Record<string, string>,
  loginFrom: string,
  signal: AbortSignal,
): Promise<UserInfo> {
  const reply = await formClient.post(path, { params: credentials, bind: signal });
  FirebaseEventV2.loginType(loginFrom);
  VersionCacheManager.setAccessToken(strict.text(reply.access_token));
  return loadUser(signal);
}

/** Who came with an outside account may add a phone number, so that companies can call back. */
export function jumpPhoneVerifyPage({ role, regType, mobile }: UserInfo): void {
  if (role !== 'designOwner' || regType === 'mobile' || mobile) return;
  void routeManager.pushPage('PhoneVerifyPage', { canSkip: true });
}
