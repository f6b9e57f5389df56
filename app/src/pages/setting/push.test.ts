import { permissions } from '@atrio/plugins';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { PushController } from './push_controller';

const ground = await startGround({ startTime: new Date(2026, 4, 20, 9) });
vi.spyOn(permissions, 'check').mockReturnValue(true);
vi.spyOn(permissions, 'request').mockResolvedValue(true);

const path = 'v1/devices/switch_push';
const changes = () =>
  ground.sent.filter((call) => call.path.endsWith(path)).map(({ query }) => query?.is_close);

it('says last what was chosen last, also on a bad line and when the page was opened anew', async () => {
  await ground.order({ path, status: 502, body: {} });
  // Not awaited: this change must still be under way when the page is opened anew.
  void open().onNotificationTap(false);
  await vi.waitFor(() => expect(changes()).toEqual(['1']));
  await open().onNotificationTap(true);
  // Leaves time for the first change to be tried again; a late '1' after the '0' would fail the
  // test.
  await ground.time.advance(8000);
  expect(changes()).toEqual(['1', '0']);
});

it('shows what the platform says after a refusal', async () => {
  const push = open();
  await ground.order({ path, status: 502, body: {} });
  void push.onNotificationTap(false);
  await vi.waitFor(() => expect(changes().at(-1)).toBe('1'));
  await ground.order({ path, status: 403, body: {} });
  await push.onNotificationTap(true);
  // The refusal first sets the switch back to off. Only the refresh after it, which asks the
  // platform, turns it on.
  await vi.waitFor(() => expect(push.isOn).toBe(true));
});

function open(): PushController {
  return ground.open('PushPage', {}, () => new PushController());
}
