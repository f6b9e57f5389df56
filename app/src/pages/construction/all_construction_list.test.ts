/*
 * Runs the list's controller against the test ground and reads the value the page closes with:
 * false before anything has loaded, true after a load, even if a later request fails.
 */
import { layers } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { AllConstructionListController } from './all_construction_list_controller';

const ground = await startGround();

it('tells whoever opened it whether the news were seen, however it closes', async () => {
  const open = () => ground.open('AllConstructionListPage', {}, () => new AllConstructionListController());
  // `closed` is taken before the page goes, as the top layer is another one afterwards.
  const leave = (page: AllConstructionListController) => {
    const { closed } = layers.top!;
    page.onBackPress();
    return closed;
  };
  expect(await leave(open())).toBe(false);

  const page = open();
  page.onSortTap(1); // too early
  expect(page.sortIndex).toBe(0);
  page.list.begin();
  await vi.waitFor(() => expect(page.list.status).toBe('content'));
  // The re-sorting fails, which must not undo the first load.
  await ground.order({ path: 'v1/construction_progresses_list_paginate', status: 500, body: {} });
  page.onSortTap(1);
  await vi.waitFor(() => expect(page.list.status).toBe('error'));
  expect(await leave(page)).toBe(true);
});
