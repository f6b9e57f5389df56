/*
 * Opens the controller while both of its requests fail, and checks that the profile and the works
 * each report an error and each recover by their own retry.
 */
import { expect, test, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { UserInfoController } from './user_info_controller';

const ground = await startGround();

test('what a home owner wants, and has collected, each says when it could not be had', async () => {
  await ground.signIn('designer');
  for (const path of ['api/profileMessage', 'api/im/collectWorks']) await ground.order({ path, status: 500 });
  const who = { userId: '1001', companyID: '1', userRole: 'user' };
  const { waitsFor, works } = ground.open('UserInfoPage', who, () => new UserInfoController());
  const parts = [waitsFor, works];
  // The two loads run independently, so their statuses are polled until both have settled.
  await vi.waitFor(() => expect(parts.map(({ status }) => status)).toEqual(['error', 'error']));
  // A retry of one part does not load the other, so both are asked.
  for (const part of parts) void part.retry();
  await vi.waitFor(() => expect(parts.map(({ status }) => status)).toEqual(['content', 'content']));
  expect(waitsFor.record?.name).toBe('小澄');
});
