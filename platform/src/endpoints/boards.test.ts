import { afterAll, beforeAll, expect, test } from 'vitest';
import { createPlatform } from '../platform';
import { SignedClient } from '../signed_client';
import { testAccounts } from '../test_settings';

const platform = createPlatform({ say: () => undefined });
let server: Awaited<ReturnType<typeof platform.listen>>;
beforeAll(async () => {
  server = await platform.listen();
});
afterAll(() => server.close());

async function signedIn({ mobile, password }: { mobile: string; password: string }) {
  const client = new SignedClient(server.address);
  const form = { username: mobile, password, code: '', login_type: 'password' };
  client.token = (await client.call('v1/authorizations', { form })).body.access_token;
  return client;
}

test('a topic is kept in boards that its reader may add to, once in each', async () => {
  const client = await signedIn(testAccounts.homeOwner);
  const { body: board } = await client.call('v1/new_albums', { form: { name: '週末' } });
  const add = (by = client) =>
    by.call('v1/new_album_images', {
      form: { album_id: `${board.id}`, 'data[0][source_type]': 'topic', 'data[0][source_id]': '7' },
    });
  const topic = async () => (await client.call('api/topics/7')).body;
  const { collect_count } = await topic();
  await add();
  await add();
  expect(await topic()).toMatchObject({ isCollect: true, collect_count: collect_count + 1 });
  const { body: boards } = await client.call('v1/new_albums?source_type=topic&source_id=7');
  expect(boards.data[0]).toMatchObject({ id: board.id, is_collect: true, album_items_count: 1 });
  expect((await add(await signedIn(testAccounts.designer))).status).toBe(404);
});

test('only the editors greet, and only whoever asks', async () => {
  const client = new SignedClient(server.address);
  const editors = `${platform.run.world.editorial.userId}`;
  const greet = async (from_user_id: string, target_uid: string) =>
    (await client.call('api/im/autoReply', { form: { from_user_id, target_uid, type: '100' } })).status;
  expect(await greet(editors, client.device)).toBe(204);
  expect(await greet(editors, 'another-device')).toBe(403);
  expect(await greet('1', client.device)).toBe(403);
});
