import { strict } from '@atrio/network';
import { routeManager } from '@atrio/toolkit';
import { decorationDataManager } from '../../models/decoration_data';
import { formClient, optionV2 } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { signIn, signOut, UserInfo, userInfoManager, VersionCacheManager } from '../../user';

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
  const reply = await formClient.request('POST', path, { params: credentials, bind: signal });
  FirebaseEventV2.loginType(loginFrom);
  const token = strict.text(reply.access_token);
  VersionCacheManager.setAccessToken(token);
  try {
    const user = new UserInfo(await formClient.request('GET', 'v1/user', { bind: signal }));
    if (user.role !== 'design') await syncUserProfile(signal);
    await decorationDataManager.refresh();
    signal.throwIfAborted();
    // One of these calls may have been refused, which ends the session.
    if (!userInfoManager.isLogin) throw new Error('The platform took the new token back.');
    return user;
  } catch (failure) {
    if (userInfoManager.token === token) await signOut();
    throw failure;
  }
}

/** The profiles made on this device as a visitor join the account; the sign-in doesn't depend on it. */
const syncUserProfile = (signal: AbortSignal) =>
  formClient.post('api/newUserProfilesSync', { options: optionV2, bind: signal });

export function refreshDataAndNotify(user: UserInfo): void {
  signIn(user);
  if (userInfoManager.role !== 'Designer') void syncAlbumData();
}

/** So do the boards. */
const syncAlbumData = () => formClient.post('v1/new_albums_sync');

/** Who came with an outside account may add a phone number, so that companies can call back. */
export function jumpPhoneVerifyPage({ role, regType, mobile }: UserInfo): void {
  if (role !== 'designOwner' || regType === 'mobile' || mobile) return;
  void routeManager.pushPage('PhoneVerifyPage', { canSkip: true });
}
