/*
 * Runs the saved forms, the category history and the cleaning at sign-out against the real cache,
 * with the server's replies given as plain objects. Rows go in through `save` and come back
 * through `one` or `all`, so what is checked is what the store holds. The sign-out case needs
 * `SpManager.init` before it writes a setting.
 */
import { SpManager } from '@atrio/cache';
import { expect, it } from 'vitest';
import { signOut, VersionCacheManager } from '../user';
import { upgradeDatabase } from './database_steps';
import './forget_person';
import { TableCategoryHistory, TableConsult, TableQuotation } from './tables';

it('fills a consultation form from what the server remembers', () => {
  // Numbers become texts on the way: room 3 is read from `house_type.room` as '3', and the call
  // times [1, '3'] are joined to '1,3'.
  const form = TableConsult.fromJson({
    message_id: 12,
    sender_contact: '0912345678',
    house_type: { room: 3, hall: '2' },
    call_time: [1, '3'],
  });
  // A field that the reply lacks is an empty text, but `stage_item`, which `fromJson` never hands
  // on, is null.
  expect(form).toMatchObject({
    id: 12,
    sender_contact: '0912345678',
    room_item: '3',
    hall_item: '2',
    bath_item: '',
    call_time: '1,3',
    stage_item: null,
  });
  expect(TableConsult.fromJson({})).toMatchObject({ id: 0, room_item: '', call_time: '' });
});

it('keeps a category once in the history, the latest last', async () => {
  for (const id of [1, 2, 1]) {
    // Deleting first lets the new row go in at the end, so opening 1, 2, 1 leaves 2, 1.
    await TableCategoryHistory.delete({ id });
    await new TableCategoryHistory({ id, name: `分類${id}` }).save();
  }
  expect((await TableCategoryHistory.all()).map(({ id }) => id)).toEqual([2, 1]);
});

it('keeps of who leaves neither settings nor rows, also those on their way; the device keeps its own', async () => {
  await SpManager.init();
  VersionCacheManager.setAccessToken('t');
  SpManager.setStringList('searchKeywordRecent', ['北歐風']);
  SpManager.setString('ChatDrafts', '{"7":"請問"}');
  SpManager.setString('lastLocationAddress', '{"id":1}');
  await new TableConsult({ sender_name: '王小姐' }).save();
  expect((await TableConsult.one())?.sender_name).toBe('王小姐');
  // Not awaited on purpose: the sign-out begins while this row is still being written, and the row
  // must be gone afterwards all the same.
  void new TableQuotation({ phone: '0912345678' }).save();
  await signOut();
  expect(await Promise.all([TableConsult.one(), TableQuotation.one()])).toEqual([undefined, undefined]);
  expect(SpManager.getStringList('searchKeywordRecent')).toEqual([]);
  expect(SpManager.getString('ChatDrafts')).toBe('');
  expect(SpManager.getString('lastLocationAddress')).toBe('{"id":1}');
});

it.each([
  [1, ['TableConsult', 'TableConfigData']],
  [2, ['TableConfigData']],
])('drops the outdated tables of version %i', (version, tables) => {
  // An older version has more to drop: from 1 both tables go, from 2 only the second.
  expect(upgradeDatabase(version)).toEqual(tables.map((name) => `DROP TABLE IF EXISTS ${name};`));
});
