/*
 * Checks `auth` with spies in place of the provider calls, the request that records a revocation,
 * and the toast. The session's `signOut` is the real one, because `auth` hooks into it through
 * `onSignOut`.
 */
import { SpManager } from '@atrio/cache';
import { outsideSignIn } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { formClient } from '../network';
import { signOut } from '../user/session';
import { VersionCacheManager } from '../user/version_cache_manager';
import { auth } from './auth';

const record = vi.spyOn(formClient, 'get').mockResolvedValue({});
const signedOut = vi.spyOn(outsideSignIn, 'signOut').mockResolvedValue();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

// Forgets the recorded calls but keeps the mocked results, so the counts in each test start from
// zero.
beforeEach(() => vi.clearAllMocks());

it('reports a link as undone only when it is', async () => {
  vi.spyOn(outsideSignIn, 'revoke').mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  expect(await auth.unbind('facebook')).toBe(false);
  expect(toast).toHaveBeenCalledWith('解綁失敗');
  expect(record).not.toHaveBeenCalled();

  expect(await auth.unbind('facebook')).toBe(true);
  const params = { type: 'facebook', action: 'cancel' };
  expect(record).toHaveBeenCalledWith('api/app/v1/user/permissionRecord', { params });
  // The refused try signs out of nothing; the successful one signs out of Google and Facebook,
  // whichever was revoked: 0 + 2.
  expect(signedOut).toHaveBeenCalledTimes(2);
});

it('leaves the outside account together with the user', async () => {
  vi.spyOn(outsideSignIn, 'signIn').mockResolvedValueOnce('token');
  await auth.signIn('google');
  await SpManager.init();
  VersionCacheManager.setAccessToken('t');
  await signOut();
  // Signing in with Google, unlike Facebook, does no sign-out first, so this call comes from the
  // end of the session.
  expect(signedOut).toHaveBeenCalledWith('google');
});

it('gives no token when the outside sign-in fails', async () => {
  vi.spyOn(outsideSignIn, 'signIn').mockRejectedValueOnce(new Error('popup refused'));
  expect(await auth.signIn('google')).toBeUndefined();
});
