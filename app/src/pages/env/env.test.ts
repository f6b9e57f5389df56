/*
 * Checks the environment controller against the stored settings: how the developer's address gets
 * into the cookie, and whose token is in use after a save. The cases share one ground and act as
 * the page would, starting a change, answering its dialog, then saving. They look at the state
 * before and after onSave, because the choice of platform and user takes hold there.
 */
import { SpManager } from '@atrio/cache';
import { layers } from '@atrio/toolkit';
import { beforeEach, expect, it } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { EnvConfig } from '../../settings/env_config';
import { userInfoManager } from '../../user';
import { EnvController } from './env_controller';

const ground = await startGround();
const open = () => ground.open('EnvPage', {}, () => new EnvController());
/** Confirms the dialog in front, or leaves it without an answer. */
const answer = (entered?: unknown) => layers.top!.close(entered);
const testUser = { imei: '', token: 'test user' };

// The cases save for real, so without this a platform, cookie or test user from one would be the
// starting point of the next.
beforeEach(() => {
  for (const name of ['Env', 'Env_Cookie', 'customUserIsOpen'] as const) SpManager.remove(name);
});

it.each([
  ['', undefined, ''],
  ['', '192.168.', ''],
  ['', '192.168.1.7', 'dev=192.168.1.7'],
  ['lang=tw', '192.168.1.7', 'lang=tw;dev=192.168.1.7'],
  ['lang=tw;dev=192.168.1.7', '192.168.1.8', 'dev=192.168.1.8'],
])('the cookie "%s" and the developer address "%s" become "%s"', async (cookie, address, expected) => {
  // Stored before the page opens, since the controller copies the cookie when it is created.
  SpManager.setString('Env_Cookie', cookie);
  const page = open();
  // Kept as a promise and awaited after the answer: the switch waits for the dialog, so awaiting
  // it here would hang.
  const choosing = page.onEnvSwitch(3);
  answer(address);
  await choosing;
  expect(EnvConfig.cookie).toBe(cookie);
  page.onSave();
  expect(EnvConfig).toMatchObject({ env: 3, cookie: expected });

  await page.onEnvSwitch(1);
  page.onSave();
  expect(EnvConfig.cookie).not.toContain('dev');
});

it('lends the app to a test user, and gives it back', async () => {
  await ground.signIn('homeOwner');
  const own = userInfoManager.token;
  const page = open();
  const leaving = page.onCustomUserSwitchChange(true);
  answer();
  await leaving;
  expect(page.customUser).toBe(false);

  const entering = page.onCustomUserSwitchChange(true);
  answer(testUser);
  await entering;
  // Confirming the dialog changes nothing about the session yet; the token is exchanged in onSave.
  expect(userInfoManager).toMatchObject({ token: own, userId: '1001' });
  page.onSave();
  // Whose the token is, the next start asks.
  expect(userInfoManager).toMatchObject({ token: 'test user', userId: '' });

  await page.onCustomUserSwitchChange(false);
  page.onSave();
  expect(userInfoManager).toMatchObject({ token: own, userId: '' });
});

it('signs out who came from another platform, and lets in the test user chosen for the new one', async () => {
  await ground.signIn('homeOwner');
  SpManager.setString('customUserToken', testUser.token);
  const page = open();
  page.customUser = true;
  await page.onEnvSwitch(2);
  expect(userInfoManager.userId).toBe('1001');
  page.onSave();
  expect(userInfoManager).toMatchObject({ token: testUser.token, userId: '' });
  // The platform is the same this time, but the first save crossed platforms and dropped the own
  // token, so there is none to return to.
  page.customUser = false;
  page.onSave();
  expect(userInfoManager.isLogin).toBe(false);
});
