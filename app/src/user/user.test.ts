/*
 * Drives sign-in and sign-out through `SpManager` and the shared `userInfoManager`. The first
 * tests write to storage directly and read back whom the app takes for its user. The next two
 * record the order in which registered steps run, and the last reads the stored banner.
 */
import { SpManager } from '@atrio/cache';
import { autorun } from 'mobx';
import { beforeEach, describe, expect, it } from 'vitest';
import { onSignIn, onSignOut, onUserChange, signIn, signOut } from './session';
import { UserInfo } from './user_info';
import { UserInfoManager, userInfoManager } from './user_info_manager';
import { VersionCacheManager } from './version_cache_manager';

beforeEach(async () => {
  await SpManager.init();
  SpManager.remove('accessToken202309');
  SpManager.remove('user_info_key');
});

describe('the signed-in user', () => {
  // The token alone decides `isLogin`, a readable profile the rest. Only the exact role "design"
  // gives Designer, so "Design" gives User.
  it.each([
    ['a designer', 't', '{"user_id":2001,"role":"design"}', true, '2001', 'Designer'],
    ['another role', 't', '{"user_id":"7","role":"Design"}', true, '7', 'User'],
    ['a token alone', 't', '', true, '', 'Visitor'],
    ['a damaged profile', 't', '{"user_id":', true, '', 'Visitor'],
    ['a profile without a token', '', '{"user_id":"7"}', false, '', 'Visitor'],
  ])('comes back after a restart: %s', (_, token, profile, isLogin, userId, role) => {
    SpManager.setString('accessToken202309', token);
    SpManager.setString('user_info_key', profile);
    // The constructor restores what is stored, so a new manager plays the restart and must come
    // after the writes.
    expect(new UserInfoManager()).toMatchObject({ isLogin, userId, role });
  });

  it('is the custom user while a developer has switched it on', () => {
    SpManager.setString('accessToken202309', 'own');
    SpManager.setString('customUserIMEI', 'imei-1');
    SpManager.setBool('customUserIsOpen', true);
    // No custom token is set yet, and the stored "own" doesn't fill in for it.
    expect(userInfoManager).toMatchObject({ isLogin: false, imei: 'imei-1' });
    SpManager.setString('customUserToken', 'custom');
    expect(userInfoManager.token).toBe('custom');
    SpManager.setBool('customUserIsOpen', false);
    expect(userInfoManager.token).toBe('own');
  });
});

it('signs out in order: clears, then goes on as a visitor, whatever fails', async () => {
  VersionCacheManager.setAccessToken('t');
  userInfoManager.updateUserInfo(new UserInfo({ user_id: 1001, mobile: '0912345678' }));

  const steps: unknown[] = [];
  const stop = autorun(() => steps.push(`signed in: ${userInfoManager.isLogin}`));
  const forget = onUserChange(() => steps.push('go on'));
  // `runAll` catches this, so the cleaner after it still runs and `signOut` doesn't reject.
  onSignOut(() => Promise.reject(new Error('no disk')));
  onSignOut(() => void steps.push(`clean, user "${userInfoManager.userId}"`));
  await signOut();
  stop();

  // `forget` is one MobX action, so the autorun runs once, after it and before the cleaners.
  expect(steps).toEqual(['signed in: true', 'signed in: false', 'clean, user ""', 'go on']);
  expect(userInfoManager).toMatchObject({ mobile: '', role: 'Visitor' });
  expect(SpManager.getString('user_info_key')).toBe('');

  await signOut();
  // Without a token `signOut` returns before any step, so the four entries stay four.
  expect(steps).toHaveLength(4);
  forget();
});

it('signs in: stores the user, then starts what belongs to them, then goes on', () => {
  VersionCacheManager.setAccessToken('t');
  const steps: unknown[] = [];
  onUserChange(() => steps.push('go on'));
  onSignIn(() => void steps.push(userInfoManager.userId));
  signIn(new UserInfo({ user_id: 1001 }));
  // Nothing is awaited here: each step starts inside `signIn` and runs up to its first await.
  expect(steps).toEqual(['1001', 'go on']);
});

it('gives back the stored banner, and none when it is damaged', () => {
  // The last one parses, but a list is no map.
  for (const damaged of ['', '{', '[1]']) {
    SpManager.setString('SplashImage', damaged);
    expect(VersionCacheManager.getSplashImage()).toBeUndefined();
  }
  VersionCacheManager.setSplashImage({ toJson: () => ({ id: 3 }) });
  expect(VersionCacheManager.getSplashImage()).toEqual({ id: 3 });
});
