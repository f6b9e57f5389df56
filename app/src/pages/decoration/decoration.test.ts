/*
 * Checks, through the real controller and a test platform, that saving one typed field doesn't
 * undo a newer change made elsewhere.
 */
import { layers } from '@atrio/toolkit';
import { expect, it } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { decorationDataManager } from '../../models/decoration_data';
import { DecorationController } from './decoration_controller';

const ground = await startGround();

it('changes of a home what was typed here, and keeps what another device has changed meanwhile', async () => {
  await ground.signIn('homeOwner');
  const [decorationItem] = (await decorationDataManager.refresh())!;
  const home = ground.platform.run.world.profiles.find(({ id }) => id === decorationItem.id)!;
  // Set after the refresh, so `decorationItem` still carries the older budget and the page has to
  // fetch the 300 itself.
  home.budget = 300;
  const page = ground.open(
    'DecorationPage',
    { labelSet: true, decorationItem },
    () => new DecorationController(),
  );
  // Taken before saving, because saving closes the page and `layers.top` is then no longer this
  // one.
  const closed = layers.top!.closed;
  page.size = '33';
  await page.onSaveBtnTap();
  await closed;
  expect(home).toMatchObject({ size: 33, budget: 300 });
});
