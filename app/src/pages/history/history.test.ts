/*
 * Tests the browsing history and its picker: what the picker hands back, how lists cope with
 * entries that shift between two pages, and how one kind is cleared. The user is signed in once,
 * before the tests, which share the same ground.
 */
import { layers, ToastManager } from '@atrio/toolkit';
import { expect, test, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { HistoryController } from './history_controller';
import { HistoryPickerController } from './history_picker_controller';

const ground = await startGround();
await ground.signIn('homeOwner');

test('what is ticked comes back in the order of the tabs', async () => {
  const toast = vi.spyOn(ToastManager, 'show');
  const picker = ground.open('HistoryPickerPage', {}, () => new HistoryPickerController());
  const close = vi.spyOn(picker, 'pop');
  const { company, work, img } = picker.lists;
  for (const list of [company, work, img]) await list.refresh();
  // Each entry is tapped twice, which ticks it and takes the tick off again, so finishing finds
  // nothing and shows the toast.
  picker.listSelect(company.items[1]);
  picker.worksListSelect(work.items[0]);
  picker.worksListSelect(work.items[0]);
  picker.listSelect(company.items[1]);
  picker.onFinishTap();
  expect(toast).toHaveBeenLastCalledWith('請選擇添加的瀏覽記錄');

  // The company is ticked first and still comes last, as the result follows the picker's kinds and
  // not the taps. The picture's id comes back as text.
  picker.listSelect(company.items[1]);
  picker.worksListSelect(work.items[2]);
  picker.imageListSelect(img.items[3]);
  picker.onFinishTap();
  expect(close).toHaveBeenLastCalledWith([
    { source_type: 'work', source_id: work.items[2].id },
    { source_type: 'img', source_id: `${img.items[3].id}` },
    { source_type: 'company', source_id: company.items[1].id },
  ]);
});

test('what is looked at meanwhile pushes nothing into sight twice', async () => {
  const { lists } = ground.open('HistoryPickerPage', {}, () => new HistoryPickerController());
  for (const list of Object.values(lists)) {
    const path = list === lists.company ? 'v1/browse_companies' : 'api/user/browses';
    // Entry 2 is on both pages, as if a new visit had pushed it down in between: 1, 2 and 2, 3
    // must make three items, not four.
    for (const ids of [
      [1, 2],
      [2, 3],
    ])
      await ground.order({ path, body: { data: ids.map((id) => ({ source: { id } })) } });
    await list.refresh();
    await list.loadMore();
    expect(list.items).toHaveLength(3);
  }
});

test('one kind is cleared, if the platform agrees', async () => {
  const history = ground.open('HistoryPage', {}, () => new HistoryController());
  const { work, topic } = history.lists;
  for (const list of [work, topic]) await list.refresh();
  history.onPageChanged(3);
  // The question has to be open before it can be answered, so the call comes first and is awaited
  // only by the caller.
  const clear = (isSure?: boolean) => {
    const cleared = history.navigationClearSelect();
    layers.top!.close(isSure);
    return cleared;
  };
  await clear();
  // The first try that is agreed to meets this failure and must leave the list as it was; the next
  // one goes through.
  await ground.order({ path: 'api/user/browses', method: 'DELETE', status: 500, body: {} });
  await clear(true);
  expect(history.canClear).toBe(true);
  await clear(true);
  expect([history.canClear, topic.status]).toEqual([false, 'empty']);
  // Loading again shows that the platform has forgotten the topics too, and nothing but the
  // topics.
  await topic.refresh();
  expect([topic.status, work.status]).toEqual(['empty', 'content']);
  history.onPageChanged(0);
  expect(history.canClear).toBe(true);
});
