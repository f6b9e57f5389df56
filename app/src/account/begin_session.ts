import { SpManager } from '@atrio/cache';
import { isRefusal } from '@atrio/network';
import { decorationDataManager } from '../models/decoration_data';
import { formClient, optionV2, quietly } from '../network';
import { signIn } from '../user/session';
import { UserInfo } from '../user/user_info';
import { userInfoManager } from '../user/user_info_manager';
import { VersionCacheManager } from '../user/version_cache_manager';

/** Loads whose a new token is. When that fails, or `signal` calls it off, all is as it was before. */
export async function tryToken(token: string, signal: AbortSignal): Promise<UserInfo> {
  VersionCacheManager.setAccessToken(token);
  try {
    const user = await loadUser(signal);
    if (signal.aborted) decorationDataManager.forget();
    signal.throwIfAborted();
    return user;
  } catch (failure) {
    if (userInfoManager.token === token) VersionCacheManager.deleteAccessToken();
    throw failure;
  }
}

/** Loads whose the stored token is, and brings along the homes that were described on this device as a visitor. */
export async function loadUser(signal?: AbortSignal): Promise<UserInfo> {
  const user = new UserInfo(await formClient.get('v1/user', { bind: signal }));
  SpManager.setBool('HomesToMove', user.role !== 'design');
  await syncUserProfile(signal);
  await decorationDataManager.refresh();
  // One of these calls may have been refused, which ends the session.
  if (!userInfoManager.isLogin) throw new Error('The platform took the new token back.');
  return user;
}

/** The profiles made on this device as a visitor join the account; the sign-in doesn't depend on it. */
async function syncUserProfile(bind?: AbortSignal): Promise<boolean> {
  if (!SpManager.getBool('HomesToMove')) return false;
  const options = { ...optionV2, isRepeatable: true };
  const call = formClient.post('api/newUserProfilesSync', { options, bind });
  const forget = () => SpManager.setBool('HomesToMove', false);
  void call.then(forget, ({ status }) => isRefusal(status) && forget());
  return (await quietly(call)) !== undefined;
}

/** For later occasions: what has failed at the sign-in is tried again. */
export async function bringHomesAlong(): Promise<void> {
  if (userInfoManager.userId && (await syncUserProfile())) await decorationDataManager.refresh();
}

export function beginSession(user: UserInfo): void {
  signIn(user);
  if (userInfoManager.role !== 'Designer') void syncAlbumData();
}

/** So do the boards. */
const syncAlbumData = () =>
  quietly(formClient.post('v1/new_albums_sync', { options: { isRepeatable: true } }));
