/*
 * Checks which lists load again once a visitor signs in: an ordinary one does, the picked one of
 * GuessController does not.
 */
import { PageScope } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { GuessController } from './guess_controller';
import { GuessWorksItem } from './guess_works_item';

const ground = await startGround();
const asked = (path: string) => ground.sent.filter((call) => call.path === path).length;

it('still shows a visitor the home that a sign-in was for', async () => {
  const path = 'api/vr_works';
  const { list } = ground.open('GuessPage', {}, () => new GuessController());
  const usual = new PageScope().make(() => new RefreshNotifier({ path, item: GuessWorksItem }));
  await Promise.all([list.refresh(), usual.refresh()]);
  await ground.signIn('homeOwner');
  // The first load and the reload after the sign-in make 2; the reload comes by itself, so it has
  // to be waited for.
  await vi.waitFor(() => expect(asked(path)).toBe(2));
  expect(asked('/v1/aggregations_recommend')).toBe(1);
});
