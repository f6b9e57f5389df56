/*
 * Starts the user modules anew for each test on a store filled beforehand, as if the app had been
 * closed and opened again. `start` hands back the fresh modules, and the tests then read the
 * signed-in user, sign out or read the stored banner through them. Modules must come from `start`,
 * because a plain import at the top would keep one state for all tests.
 */
import { autorun } from 'mobx';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { SpParams } from '../../cache/sp_params';

/** The app as it starts with these texts in its store. */
async function start(stored: Partial<Record<keyof SpParams, string>> = {}) {
  // The order matters: the store is ready and filled before the user module is loaded, so that
  // module finds the texts from its first line on.
  const { SpManager } = await import('@atrio/cache');
  await SpManager.init();
  // The cast only satisfies the types; any stored name passes through here.
  for (const [name, value] of Object.entries(stored)) SpManager.setString(name as 'SplashImage', value);
  const { notificationManager } = await import('../notification');
  return { SpManager, notificationManager, ...(await import('./index')) };
}

// Forgets the loaded modules, so that the imports in `start` run their code again.
beforeEach(() => void vi.resetModules());

describe('the signed-in user', () => {
  it.each([
    [
      'a designer',
      { accessToken202309: 't', user_info_key: '{"user_id":2001,"role":"design"}' },
      true,
      '2001',
      'Designer',
    ],
    [
      'another role',
      { accessToken202309: 't', user_info_key: '{"user_id":"7","role":"Design"}' },
      true,
      '7',
      'User',
    ],
    ['a token alone', { accessToken202309: 't' }, true, '', 'Visitor'],
    ['a damaged profile', { accessToken202309: 't', user_info_key: '{"user_id":' }, true, '', 'Visitor'],
    ['a profile without a token', { user_info_key: '{"user_id":"7"}' }, false, '', 'Visitor'],
  ])('comes back after a restart: %s', async (_, stored, isLogin, userId, role) => {
    // The token alone decides `isLogin`; the profile gives the id and the role. The id is a text
    // even if it was stored as the number 2001, and 'Design' with a capital is no designer.
    const { userInfoManager } = await start(stored);
    expect(userInfoManager).toMatchObject({ isLogin, userId, role });
  });

  it('is the custom user while a developer has switched it on', async () => {
    const { SpManager, userInfoManager } = await start({
      accessToken202309: 'own',
      customUserIMEI: 'imei-1',
    });
    SpManager.setBool('customUserIsOpen', true);
    // The switch hides the person's own token at once: no custom token is set yet, so nobody
    // counts as signed in.
    expect(userInfoManager).toMatchObject({ isLogin: false, imei: 'imei-1' });
    SpManager.setString('customUserToken', 'custom');
    expect(userInfoManager.token).toBe('custom');
  });
});

describe('a sign-out', () => {
  it('clears first, tells then, restarts last, and survives a failing step', async () => {
    const { SpManager, notificationManager, ...user } = await start();
    const { userInfoManager, VersionCacheManager } = user;
    VersionCacheManager.setAccessToken('t');
    userInfoManager.updateUserInfo(new user.UserInfo({ user_id: 1001, mobile: '0912345678' }));

    const steps: unknown[] = [];
    // Runs now and again whenever `isLogin` changes, which shows when the state flips among the
    // other steps.
    const stop = autorun(() => steps.push(`signed in: ${userInfoManager.isLogin}`));
    // Registered before the cleaning steps, yet expected last: the phase decides, not the order of
    // registration.
    user.afterSignOut(() => void steps.push('restart'));
    // Stands before the other cleaning step, to show that its failure stops neither that one nor
    // what follows.
    user.onSignOut(() => Promise.reject(new Error('no disk')));
    // The user id is empty by now, so a cleaning step can't ask whose data it removes.
    user.onSignOut(() => void steps.push(`clean, user "${userInfoManager.userId}"`));
    notificationManager.add('UserLoginState', 'test', (isLogin) => steps.push(`told ${isLogin}`));
    await user.signOut();
    stop();

    expect(steps).toEqual(['signed in: true', 'signed in: false', 'clean, user ""', 'told false', 'restart']);
    expect(userInfoManager).toMatchObject({ mobile: '', role: 'Visitor', previousRole: 'User' });
    expect(SpManager.getString('user_info_key')).toBe('');

    // With nobody signed in, a second sign-out calls none of the registered steps, so the count
    // stays at 5.
    await user.signOut();
    expect(steps).toHaveLength(5);
  });
});

it('gives back the stored banner, and none when it is damaged', async () => {
  const { SpManager, VersionCacheManager } = await start({ SplashImage: '[1]' });
  // '[1]' is valid JSON but no object, and '{' can't be parsed; both count as no banner.
  expect(VersionCacheManager.getSplashImage()).toBeUndefined();
  SpManager.setString('SplashImage', '{');
  expect(VersionCacheManager.getSplashImage()).toBeUndefined();
  VersionCacheManager.setSplashImage({ toJson: () => ({ id: 3 }) });
  expect(VersionCacheManager.getSplashImage()).toEqual({ id: 3 });
});
