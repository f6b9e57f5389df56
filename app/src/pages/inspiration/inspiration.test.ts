/*
 * Drives the board controllers, dialogs and photo sending against a simulated platform. One
 * ground, with one session and one world, serves the whole file, so a test that changes the world
 * has to put it back. `ground.order` prepares the answer to a coming request, which lets a test
 * fail one attempt and then repeat the same call with success. What the user was told is read from
 * the spied toast.
 */
import { media } from '@atrio/plugins';
import { layers, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { decorationDataManager } from '../../models/decoration_data';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient } from '../../network';
import { signOut } from '../../user';
import { InspirationSelectController } from '../../widgets/boards/inspiration_select_controller';
import { BoardPhotos } from './board_photos';
import { BoardSharing } from './board_sharing';
import { InspirationDetailController, menuTypes } from './inspiration_detail_controller';
import { InspirationSetController } from './inspiration_set_controller';
import { linkProfile } from './link_profile';

const ground = await startGround({ startTime: new Date('2026-03-02T10:00:00+08:00') });
const toast = vi.spyOn(ToastManager, 'show');
await ground.signIn('homeOwner');

let board: InspirationSetItem;
// A fresh board for each test keeps entries and counts apart. Clearing the toast keeps `said` from
// returning words of an earlier test.
beforeEach(async () => {
  toast.mockClear();
  const params = { name: '新家' };
  board = new InspirationSetItem(await formClient.post('v1/new_albums', { params }));
});

/** What was said last. */
const said = () => toast.mock.calls.at(-1)?.[0];

/**
 * Goes straight to the platform, so the local `board` record doesn't learn of these entries until
 * a page loads them.
 */
const add = (source_type: string, ids: number[]) => {
  const data = ids.map((source_id) => ({ source_type, source_id }));
  return formClient.post('v1/new_album_images', { params: { data, album_id: board.id } });
};

/** The smallest picture there is, told from others by its width. */
function photo(width: number): File {
  const bytes = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');
  // A GIF keeps its width in bytes 6 and 7, low byte first. Writing byte 6 is enough for widths up
  // to 255.
  bytes[6] = width;
  return new File([bytes], `${width}.gif`);
}

/**
 * A cache storage without room: each `put` is rejected. Sending has to work even when no photo can
 * be kept on the phone.
 */
const fullPhone = {
  open: async () => ({
    put: () => Promise.reject(new DOMException('Quota exceeded.', 'QuotaExceededError')),
    delete: async () => false,
  }),
};

// The first round uploads photos 1 and 2, passes over the broken file and loses the connection at
// photo 3, so photo 4 isn't tried. Since adding to the board fails too, all five go on waiting.
test('photos wait for the connection: none is lost, none comes twice', async () => {
  vi.stubGlobal('caches', fullPhone);
  const files = [photo(1), new File(['?'], 'broken.jpg'), photo(2), photo(3), photo(4)];
  const compress = vi.spyOn(media, 'compress').mockImplementation(async (file) => {
    if (file === files[3]) ground.isOffline = true; // when two are there
    // The broken file has a size of 1 and yields no picture, which marks it as a bad format and
    // lets the loop go on.
    return file.size > 1 ? file : undefined;
  });
  const photos = new BoardPhotos(board);
  const first = photos.add(files);
  await vi.waitUntil(() => ground.isOffline);
  // The minute has to pass on the ground's clock before `first` is awaited; an upload allows
  // 60,000 ms for its answer.
  await ground.time.advance(60_000);
  expect(await first).toBe(false);
  expect(photos).toMatchObject({ isSending: false, progress: 0, waiting: { length: 5 } });

  compress.mockImplementation(async (file) => (file.size > 1 ? file : undefined));
  ground.isOffline = false;
  // Emptied so that the count of uploads further down covers the later rounds alone.
  ground.sent.length = 0;
  await ground.order({ path: 'v1/new_album_images', status: 500, body: {} });
  // This round uploads photos 3 and 4, but the board refuses them, so nothing leaves the waiting
  // list. The next `send` finds four ids in place and repeats just the adding.
  expect([await photos.send(), photos.waiting.length]).toEqual([false, 5]);
  expect(await photos.send()).toBe(true);
  expect(said()).toBe('已加入4張照片，1張照片上傳失敗');
  expect(photos.waiting).toMatchObject([{ file: { name: 'broken.jpg' }, problem: /jpeg/ }]);
  // Two uploads over both rounds: photos 1 and 2 kept their ids from before, and the broken file
  // fails before a request is made.
  expect(ground.sent.filter(({ path }) => path === 'api/images')).toHaveLength(2);

  await ground.order({ path: 'api/images', status: 500, body: {} });
  expect(await photos.add([photo(5)])).toBe(false);
  // The broken file still waits at index 0, so the new photo is at index 1. Its reason is the
  // general one, as a status of 500 says nothing about the picture.
  expect(photos.waiting[1].problem).toBe('請求內容失敗');

  const call = { params: { source_type: 'all' } };
  const { data } = await formClient.get(`v1/new_album_detail/${board.id}`, call);
  const widths = (data as { source: { aspect_ratio: number } }[]).map(({ source }) => source.aspect_ratio);
  // The aspect ratio equals the width here, so it names the photo. The four that arrived are there
  // once each, the last one first.
  expect(widths).toEqual([4, 3, 2, 1]);
});

test('a board is open to others only when the platform has agreed', async () => {
  const onStateChanged = vi.fn();
  const sharing = new BoardSharing(board, { onNotice: () => {}, onStateChanged });
  // The first attempt is refused: the state stays 0 and `onStateChanged` isn't called. After the
  // second there is exactly one call, with 1.
  await ground.order({ path: `v1/new_albums/${board.id}/collaborative_state`, status: 500, body: {} });
  await sharing.choose(1);
  expect([board.collaborativeState, said()]).toEqual([0, '修改失敗']);
  await sharing.choose(1);
  expect([board.collaborativeState, onStateChanged.mock.calls]).toEqual([1, [[1]]]);

  await ground.order({ path: `v1/new_albums/${board.id}/users`, status: 500, body: {} });
  // `openList` sets the state before it loads the users, so here the first step succeeds and the
  // second one fails.
  expect([await sharing.openList(), said()]).toEqual([false, '加載失敗']);
  expect(await sharing.openList()).toBe(true);
  // A failed invitation keeps the typed number for correction. A successful one clears it and
  // lists the new user.
  sharing.mobile = '0999999999';
  await sharing.invite();
  expect(sharing).toMatchObject({ mobile: '0999999999', users: [] });
  sharing.mobile = '0987654321';
  await sharing.invite();
  expect(sharing).toMatchObject({ mobile: '', users: [{ userId: 2001 }] });
  await sharing.remove(sharing.users[0]);
  expect(sharing.users).toEqual([]);
});

test('only who has no profile of a home is asked to write one first', async () => {
  const { profiles } = ground.platform.run.world;
  // `splice(0)` empties the world's own array and keeps its content, which goes back at the end
  // because later tests share this world.
  const own = profiles.splice(0);
  await decorationDataManager.refresh();
  await ground.order({ path: 'api/newUserProfiles', status: 500, body: {} });
  // A failed request must not be taken for having no profiles. The same call gives a different
  // message once the platform has really answered with none.
  expect([await linkProfile(board), said()]).toEqual([false, '獲取裝修檔案失敗']);
  expect([await linkProfile(board), said()]).toEqual([false, '請先創建裝修檔案']);
  profiles.push(...own);
});

// A refusal with a message shows that message, a refusal without one shows the default for having
// no old favourites, and a status of 500 shows the general failure.
test.each([
  ['done', { body: { message: '操作成功' } }, '同步完成'],
  ['refused with a reason', { status: 422, body: { message: '請稍候' } }, '請稍候'],
  ['refused without one', { status: 422, body: {} }, '您無歷史收藏數據'],
  ['not had', { status: 500, body: {} }, '同步失敗'],
])('tells of old favourites that are %s', async (_, answer, words) => {
  await ground.order({ path: 'v1/new_albums/sync', ...answer });
  await ground.open('TabPage', {}, () => new InspirationSetController()).onSyncAlbumBtnTap();
  expect(said()).toBe(words);
});

test('a board is narrowed to a kind, and its last entry leaves the empty view', async () => {
  await add('work', [1, 2]);
  await add('img', [ground.platform.run.world.pictures[0].id]);
  const open = () => new InspirationDetailController();
  const page = ground.open('InspirationDetailPage', { inspirationItem: board }, open);
  page.list.begin();
  // The record learns the number from the first reply: two works and one picture make 3.
  await vi.waitUntil(() => board.albumItemsCount === 3);
  page.isEditing = page.entries[0].selected = true;
  // The first step back only ends editing and clears the ticks. The second one may leave the page.
  expect([page.onBackPress(), page.selected, page.isEditing]).toEqual([false, [], false]);
  expect(page.onBackPress()).toBe(true);
  page.onFilterItemTap(menuTypes[1]);
  await vi.waitUntil(() => page.entries.length === 2);
  // Narrowed to works, the page counts 2 while the board still counts 3.
  expect([page.count, board.albumItemsCount]).toEqual([2, 3]);
  const tickAll = () => {
    for (const entry of page.entries) page.isEditing = entry.selected = true;
  };
  tickAll();
  const moving = page.onEditMoveToTap();
  await vi.waitUntil(() => layers.top?.kind === 'sheet');
  layers.top!.close(); // thought better of it
  await moving;
  // Closing the sheet without a choice ends editing as well, so the ticks have to be set again for
  // the removal.
  expect([page.selected, page.isEditing]).toEqual([[], false]);
  tickAll();
  await page.onEditRemoveTap();
  await vi.waitUntil(() => page.list.status === 'empty');
  // Removing, unlike moving, stays in editing mode. The ticks are gone because their entries are.
  expect([said(), page.selected, page.isEditing]).toEqual(['移除成功', [], true]);
  page.onFilterItemTap(menuTypes[0]);
  await vi.waitUntil(() => page.entries.length === 1);
  // 3 - 2 = 1, which the reload of all kinds confirms.
  expect(board.albumItemsCount).toBe(1);
  layers.top?.close();
});

// Of picking and typing, the later one counts. The failed attempt has already made the board, and
// the second one uses it again: the list grows from 1 to 2, not to 3.
test('a board that is only typed yet is made for what is to go into it', async () => {
  const items = [{ source_id: '3', source_type: 'work' }] as const;
  const sheet = new InspirationSelectController([board], items);
  sheet.select(board);
  sheet.typeName('陽台');
  await ground.order({ path: 'v1/new_album_images', status: 500, body: {} });
  expect(await sheet.addToInspirationSet()).toBe(false);
  expect(await sheet.addToInspirationSet()).toBe(true);
  expect([said(), sheet.inspirationList.length]).toEqual(['已加入到靈感集 陽台', 2]);

  sheet.typeName('玄關');
  // Picking after typing drops the typed name, so no further board is made and the list stays at
  // 2.
  sheet.select(board); // thought better of it
  await sheet.addToInspirationSet();
  expect([said(), sheet.inspirationList.length]).toEqual([`已加入到靈感集 ${board.name}`, 2]);
});

test('boards that could not be had are asked for again', async () => {
  const sheet = new InspirationSelectController([], [{ source_id: '3', source_type: 'work' }]);
  await ground.order({ path: 'v1/new_albums', status: 422, body: {} });
  await sheet.load();
  expect([said(), sheet.hasFailed]).toEqual(['加載失敗', true]);
  await sheet.load();
  expect([sheet.hasFailed, sheet.inspirationList.some(({ isCollect }) => isCollect)]).toEqual([false, true]);
});

// Ends the shared session, so a test placed after this one would run signed out.
test('whoever signs out over a board is not asked to sign in for the list below', async () => {
  const { onListItemTap } = ground.open('TabPage', {}, () => new InspirationSetController());
  onListItemTap(board);
  await signOut();
  const before = ground.sent.length;
  layers.top!.close();
  // Gives callbacks that the closing has queued a chance to run, so a request they send would be
  // seen.
  await new Promise(setImmediate);
  expect(ground.sent.slice(before)).toEqual([]);
});
