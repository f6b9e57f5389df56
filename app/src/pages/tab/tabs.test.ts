/*
 * Runs the tabs' controller in a test environment to see which tab is selected after signing in
 * again: the earlier one if a request was answered with 401, but not after a sign-out.
 */
import { layers } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { formClient } from '../../network';
import { signOut } from '../../user';
import { loginManager } from '../../user/login_manager';
import { TabsController } from './tabs_controller';

const ground = await startGround();

it('finds the boards again after the sign-in that a session’s end asks for, and no other', async () => {
  await ground.signIn('homeOwner');
  const tabs = ground.open('TabPage', {}, () => new TabsController());
  const signInAgain = async () => {
    // Both ways lead to tab 4, the last of userTabs, with the login in front.
    expect([tabs.selectedIndex, loginManager.isInFront]).toEqual([4, true]);
    const login = layers.top!;
    await ground.signIn('homeOwner');
    login.close(true);
    await login.closed;
  };

  tabs.onPageSwitch(3);
  await ground.order({ path: 'v1/new_albums', status: 401, body: {} });
  await formClient.get('v1/new_albums').catch(() => undefined);
  await signInAgain();
  await vi.waitFor(() => expect(tabs.selectedIndex).toBe(3));

  await signOut();
  const goOn = vi.fn();
  loginManager.jumpLogin(goOn);
  await signInAgain();
  await vi.waitFor(() => expect(goOn).toHaveBeenCalled());
  // The boards were open before the sign-out, but this sign-in runs goOn and leaves tab 4
  // selected.
  expect(tabs.selectedIndex).toBe(4);
});
