/*
 * Drives a started platform through its clients as the home owner and the designer, and checks
 * what boards, photos, visits and greetings answer. All tests share this one platform, so what one
 * test leaves behind is still there for the next. They therefore work on boards they create
 * themselves, or compare with a value read beforehand. Two tests also reach into platform.run, to
 * drop uploads and to learn the editors' id.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { dropUploadsOf } from '../core/uploads';
import type { SignedClient } from '../signed_client';
import { startPlatform } from '../start_platform';
import { testAccounts } from '../test_settings';

const platform = await startPlatform();
const signedIn = (who: 'homeOwner' | 'designer') => platform.client().signIn(who);

test('a topic is kept in boards that its reader may add to, once in each', async () => {
  const client = await signedIn('homeOwner');
  const { body: board } = await client.call('v1/new_albums', { form: { name: '週末' } });
  // The add goes to the owner's board whichever client makes it, so the same call can also be
  // tried by someone who may not see the board.
  const add = (by = client) =>
    by.call('v1/new_album_images', {
      form: { album_id: `${board.id}`, 'data[0][source_type]': 'topic', 'data[0][source_id]': '7' },
    });
  const topic = async () => (await client.call('api/topics/7')).body;
  // The count at the start depends on the platform's data, so it is the baseline. Two adds must
  // give one more than this, and deleting the board must bring it back to exactly this.
  const { collect_count } = await topic();
  await add();
  await add();
  expect(await topic()).toMatchObject({ isCollect: true, collect_count: collect_count + 1 });
  // With a source in the query each board also says whether it holds that source. The new board is
  // expected first, as new boards go to the front.
  const { body: boards } = await client.call('v1/new_albums?source_type=topic&source_id=7');
  expect(boards.data[0]).toMatchObject({ id: board.id, is_collect: true, album_items_count: 1 });
  // The designer isn't invited, so the board can't be found for them. The answer is 404, not 403.
  expect((await add(await signedIn('designer'))).status).toBe(404);
  // Deleting a board has to take back the count of each entry still in it, not just the board
  // itself.
  await client.call(`v1/new_albums/${board.id}`, { method: 'DELETE' });
  expect(await topic()).toMatchObject({ isCollect: false, collect_count });
});

test('whoever has the link of a board sees what is in it, and no other board', async () => {
  const owner = await signedIn('homeOwner');
  const add = async (name: string) => (await owner.call('v1/new_albums', { form: { name } })).body;
  const [board, other] = [await add('給媽媽看 <3'), await add('祕密')];
  const form = { album_id: `${board.id}`, 'data[0][source_type]': 'article', 'data[0][source_id]': '4' };
  await owner.call('v1/new_album_images', { form });
  const open = async (address: string) => (await fetch(address)).text();
  const page = await open(board.share_url);
  // The board's name holds a "<", which has to arrive escaped as "&lt;" in the HTML of the page.
  for (const part of ['給媽媽看 &lt;3', '共1個靈感', 'href="/article/4"']) expect(page).toContain(part);
  // Only the id is swapped, while the rest of the first board's link stays. A link that worked by
  // id alone would show the other board's name here.
  const guess = board.share_url.replace(`album/${board.id}/`, `album/${other.id}/`);
  expect(await open(guess)).not.toContain('祕密');
});

test('who asks for all boards gets them', async () => {
  const client = await signedIn('designer');
  const add = (_: unknown, i: number) => client.call('v1/new_albums', { form: { name: `靈感 ${i}` } });
  // The sixty boards are created at once, and their order doesn't matter, as only their number is
  // checked.
  await Promise.all(Array.from({ length: 60 }, add));
  // The designer may see further boards besides these sixty, so the check is a lower bound. A page
  // size capped below 60 would fail it.
  expect((await client.call('v1/new_albums?per_page=1000')).body.data.length).toBeGreaterThanOrEqual(60);
});

test('a board is changed by its owner and those invited, and managed by its owner alone', async () => {
  const owner = await signedIn('homeOwner');
  const guest = await signedIn('designer');
  const { id } = (await owner.call('v1/new_albums', { form: { name: '一起選' } })).body;
  const form = { album_id: `${id}`, 'data[0][source_type]': 'work', 'data[0][source_id]': '3' };
  // Sends six requests at once and returns their statuses in the order of the list. The first
  // three need only access to the board, the last three need its owner. Deleting comes last in the
  // list and must fail for a guest, or the later steps would have no board.
  const tries = (client: SignedClient) =>
    [
      client.call('v1/new_album_images', { form }),
      client.call(`v1/new_albums/${id}?name=x`, { method: 'PUT' }),
      client.call(`v1/new_album_detail/${id}?source_type=all`),
      client.call(`v1/new_albums/${id}/users`),
      client.call(`v1/new_albums/${id}/collaborative_state?state=1`, { method: 'PATCH' }),
      client.call(`v1/new_albums/${id}`, { method: 'DELETE' }),
    ].map(async (reply) => (await reply).status);

  // Before the invitation even the calls reserved for the owner answer 404, as the lookup fails
  // before ownership is compared.
  expect(await Promise.all(tries(guest))).toEqual([404, 404, 404, 404, 404, 404]);
  const invite = () =>
    owner.call(`v1/new_albums/${id}/users`, { form: { mobile: testAccounts.designer.mobile } });
  expect((await invite()).body).toMatchObject({ user_id: testAccounts.designer.userID });
  // Inviting an account that is already on the list is refused, so nobody is listed twice.
  expect((await invite()).status).toBe(422);
  await owner.call(`v1/new_albums/${id}/collaborative_state?state=1`, { method: 'PATCH' });
  // Asks as the guest whether work 3 is kept. It turns true once the first of the guest's tries
  // has put the work into the shared board, so boards of others count as well.
  const mark = async () => (await guest.call('hyperf/works/3')).body.data.is_collect;
  expect(await mark()).toBe(false);
  // The guest now finds the board, so what is left to its owner answers 403 where it was 404
  // before.
  expect(await Promise.all(tries(guest))).toEqual([204, 204, 200, 403, 403, 403]);
  expect(await mark()).toBe(true);
  const user = `user_id=${testAccounts.designer.userID}`;
  // Taking the guest off the list closes the board again, though its collaborative state is still
  // on.
  await owner.call(`v1/new_albums/${id}/users?${user}`, { method: 'DELETE' });
  expect((await guest.call(`v1/new_album_detail/${id}?source_type=all`)).status).toBe(404);
});

test('who is invited sees which home a board is for, not how to reach its owner', async () => {
  const owner = await signedIn('homeOwner');
  const profileOf = async (client: SignedClient) =>
    (await client.call('v1/new_album_detail/1?source_type=all')).body.meta.album.profile;
  // Board 1 isn't created here. The test relies on the platform starting with it, owned by the
  // home owner and linked to a profile that has a contact.
  await owner.call('v1/new_albums/1/users', { form: { mobile: testAccounts.designer.mobile } });
  const { contact, region_cn } = await profileOf(owner);
  // Without this check a profile with no contact at all would pass the guest's test below and
  // prove nothing.
  expect(contact).not.toBe('');
  const guest = await signedIn('designer');
  expect(await profileOf(guest)).toMatchObject({ region_cn, contact: '', number: { contact: '' } });
});

test('a photo goes into a board once, with its own ratio, and only for those who may see it', async () => {
  const owner = await signedIn('homeOwner');
  const guest = await signedIn('designer');
  // The photo is 30 wide and 90 high, so its ratio is 30 / 90, which the board has to give as
  // 0.3333.
  const photo = await sharp({ create: { width: 30, height: 90, channels: 3, background: 'teal' } })
    .png()
    .toBuffer();
  const upload = (bytes: Uint8Array<ArrayBuffer>) => {
    const form = new FormData();
    form.set('type', 'collection');
    // The bytes are PNG although the name ends in jpg, and the upload of the whole picture still
    // has to succeed.
    form.set('image', new Blob([bytes]), '1.jpg');
    return owner.call('api/images', { form });
  };
  // The first 20 bytes of the picture can't be read as an image, so this upload is refused.
  expect((await upload(new Uint8Array(photo.subarray(0, 20)))).status).toBe(422);
  const { id } = (await upload(new Uint8Array(photo))).body;
  const { id: board } = (await owner.call('v1/new_albums', { form: { name: '照片' } })).body;
  const add = (client: SignedClient, album: string) =>
    client.call('v1/new_album_images', {
      form: { album_id: album, 'data[0][source_type]': 'image', 'data[0][source_id]': id },
    });
  // Board 6 is open to the designer, as the same call succeeds further down. What is refused here
  // is the photo, which is neither their own nor in a board they see.
  expect((await add(guest, '6')).status).toBe(422);
  await add(owner, `${board}`);
  await add(owner, `${board}`);
  const entries = async () =>
    (await owner.call(`v1/new_album_detail/${board}?source_type=img,image`)).body.data;
  // The photo was added twice but is listed once.
  expect(await entries()).toMatchObject([{ source_type: 'image', source: { aspect_ratio: 0.3333 } }]);
  const { body: boards } = await owner.call(`v1/new_albums?source_type=image&source_id=${id}`);
  expect(boards.data[0]).toMatchObject({ id: board, is_collect: true });
  await owner.call(`v1/new_albums/${board}/users`, { form: { mobile: testAccounts.designer.mobile } });
  await owner.call(`v1/new_albums/${board}/collaborative_state?state=1`, { method: 'PATCH' });
  // Nothing changed about board 6. The designer now sees a board that holds the photo, and that is
  // enough to keep it elsewhere.
  expect((await add(guest, '6')).status).toBe(204);
  // Drops the owner's uploads directly in the running platform. The board must then list no entry
  // for a photo that is gone, instead of failing.
  dropUploadsOf(platform.run, testAccounts.homeOwner.userID);
  expect(await entries()).toEqual([]);
});

test('visits come back by kind, newest first, until they are cleared', async () => {
  const owner = await signedIn('homeOwner');
  const ids = async (sourceType: string) =>
    (await owner.call(`api/user/browses?sourceType=${sourceType}`)).body.data.map(
      ({ source }: { source: { id: string } }) => `${source.id}`,
    );
  await owner.call('api/visits', { form: { type: 'article', source_id: '77' } });
  expect((await ids('2'))[0]).toBe('77');
  // Clearing uses the name "article", while the lists are read with "2" for the same kind. Topics,
  // read with "4", and pictures must stay.
  await owner.call('api/user/browses?sourceType=article', { method: 'DELETE' });
  expect([await ids('2'), (await ids('4')).length, (await ids('img')).length]).toEqual([[], 4, 10]);
});

test('only the editors greet, and only whoever asks', async () => {
  const client = platform.client();
  const editors = `${platform.run.world.editorial.userId}`;
  const greet = async (from_user_id: string, target_uid: string) =>
    (await client.call('api/im/autoReply', { form: { from_user_id, target_uid, type: '100' } })).status;
  // The call passes only when the sender is the editorial account and the target is the calling
  // device. The two calls after it each break one of these conditions.
  expect(await greet(editors, client.device)).toBe(204);
  expect(await greet(editors, 'another-device')).toBe(403);
  expect(await greet('1', client.device)).toBe(403);
});
