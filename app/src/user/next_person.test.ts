/*
 * Stacks pages and a dialog over a signed-in member's tabs, then checks which layers outlast a
 * change of user. One test signs out with no sign-in page open. The others keep that page open
 * until somebody, or nobody, has signed in.
 */
import { layers, routeManager } from '@atrio/toolkit';
import { beforeEach, expect, it } from 'vitest';
import { startGround } from '../../test/start_ground';
import { loginManager } from './login_manager';
import { signOut } from './session';

const ground = await startGround();

const open = async () => {
  // Layers close in a reaction that is delayed by 1 ms, so the list is read after it has run.
  await new Promise((resolve) => setTimeout(resolve, 10));
  return layers.open.slice(1).map(({ name, kind }) => name ?? kind);
};

/** A member reads an article that was found among those read before, and begins to write. */
beforeEach(async () => {
  await signOut();
  routeManager.pop('TabPage');
  await ground.signIn('homeOwner');
  void routeManager.pushPage('ThemeListPage');
  void routeManager.pushPage('HistoryPage');
  void routeManager.pushPage('GuessPage');
  layers.show(() => null, { kind: 'dialog' });
  expect(await open()).toHaveLength(4);
});

it('closes what is about a member when they sign out, and leaves what is for everybody', async () => {
  await signOut();
  expect(await open()).toEqual(['ThemeListPage']);
});

it.each([
  ['the same member goes on', () => ground.signIn('homeOwner'), 4],
  ['another one', () => ground.signIn('designer'), 1],
  ['nobody', async () => {}, 1],
])('waits for who signs in after the platform has ended the session: %s', async (_, act, left) => {
  // Not awaited, so that the sign-in page is open before the delayed reaction could see an empty
  // user id.
  void signOut();
  void loginManager.openLoginPage();
  const login = layers.top!;
  expect(await open()).toHaveLength(5);
  await act();
  login.close(true);
  expect(await open()).toHaveLength(left);
});
