/*
 * Checks what a signed-in home owner can change about herself, and that reading answers and
 * deleting reviews touch only what they should. All tests share one platform and one client, so
 * the state is reset and the sign-in repeated before each.
 */
import { beforeEach, expect, test } from 'vitest';
import { startPlatform } from '../start_platform';
import { testAccounts } from '../test_settings';

const { homeOwner } = testAccounts;
const platform = await startPlatform();
const client = platform.client();
beforeEach(async () => {
  await client.call('_stand_in/reset', { method: 'POST' });
  await client.signIn('homeOwner');
});

test('the user changes what is shown of her, within its limits', async () => {
  const change = async (form: Record<string, string>) =>
    (await client.call('api/user', { method: 'POST', form })).status;
  const wishes = { nickname: '阿澄88', signature: '大餐桌！', region_id: '3' };
  // One field at a time, so each call also shows that the fields left out keep their value.
  for (const [field, value] of Object.entries(wishes)) expect(await change({ [field]: value })).toBe(204);
  expect((await client.call('api/user')).body).toMatchObject(wishes);

  const foreign = 7;
  // Each value breaks one rule: a space in the name, 31 characters where 30 are allowed, a region
  // that isn't in the list, and a picture that she didn't upload.
  const refused = { nickname: '小 澄', signature: '長'.repeat(31), region_id: '999', image_id: `${foreign}` };
  for (const [field, value] of Object.entries(refused)) expect(await change({ [field]: value })).toBe(422);
  expect((await client.call('api/user')).body).toMatchObject(wishes);
});

test('an answer counts as new until it is read, once', async () => {
  const unread = async () =>
    (await client.call('api/user/notifications/stats')).body.suggestions_new_reply_count;
  const { data } = (await client.call('api/suggestions/list?type=user&page=1')).body;
  const { id } = data.find((item: { reply: string }) => item.reply);
  expect(await unread()).toBe(1);
  // The second reading must change nothing: the count stays at 0.
  for (let time = 0; time < 2; time++) {
    await client.call('api/suggestions/read', { form: { id, type: 'user' } });
    expect(await unread()).toBe(0);
  }
});

test('only the author deletes a review', async () => {
  const path = 'hyperf/service_comments';
  const own = async () => (await client.call(`${path}/user?page=1`)).body.data as { id: number }[];
  const [first, ...others] = await own();
  const foreign = platform.run.world.reviews.find(({ userId }) => userId !== homeOwner.userID)!;
  // Somebody else's review answers as if it didn't exist.
  expect((await client.call(`${path}/${foreign.id}`, { method: 'DELETE' })).status).toBe(404);
  expect((await client.call(`${path}/${first.id}`, { method: 'DELETE' })).status).toBe(204);
  expect(await own()).toEqual(others);
});
