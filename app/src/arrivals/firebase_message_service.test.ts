/*
 * Runs the start of push messages against a faked browser permission that is first refused and
 * later granted.
 */
import { push } from '@atrio/plugins';
import { expect, it, vi } from 'vitest';
import { PushSwitch } from '../account/push_switch';
import { FirebaseMessageService } from './firebase_message_service';

it('gets push messages from then on when somebody refuses notifications, and allows them later', async () => {
  const phone = { permission: 'denied', requestPermission: vi.fn(async () => phone.permission) };
  vi.stubGlobal('Notification', phone);
  vi.stubGlobal('navigator', {});
  const start = vi.spyOn(push, 'start').mockResolvedValue();
  // Not awaited, since it stays at its wait for the permission until `allow` below succeeds.
  void FirebaseMessageService.init();
  await vi.waitFor(() => expect(phone.requestPermission).toHaveBeenCalled());
  // One timer turn lets pending promise steps run, so a start made too early would show.
  await new Promise((resolve) => setTimeout(resolve));
  expect(start).not.toHaveBeenCalled();

  phone.permission = 'granted';
  expect(await new PushSwitch().allow()).toBe(true);
  await vi.waitFor(() => expect(start).toHaveBeenCalledOnce());
});
