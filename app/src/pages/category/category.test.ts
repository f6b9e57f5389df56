/*
 * Runs the two category controllers against one shared test ground, which records requests in
 * `sent` and gives the answers that a test orders. The tests open a controller, wait for its
 * status or that of a notifier, then check what it holds and which requests went out. Between
 * tests only the recorded requests are cleared here, so a test that needs a fresh load turns off
 * the cache flag itself.
 */
import { SpManager } from '@atrio/cache';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { CategoryDetailController } from './category_detail_controller';
import { CategoryListController } from './category_list_controller';

const ground = await startGround();
/**
 * Matches by prefix: 'api/labels' also finds 'api/labels/12', but not 'api/label_searches'.
 */
const asked = (path: string) => ground.sent.filter((request) => request.path.startsWith(path));
beforeEach(() => {
  // Emptied in place, so whoever holds this array sees it empty as well.
  ground.sent.length = 0;
});

async function openList() {
  const list = ground.open('TabPage', {}, () => new CategoryListController());
  // An error ends the wait too, which the third opening below relies on.
  await vi.waitFor(() => expect(list.status).not.toBe('loading'));
  return list;
}

it('asks for menu and banners once a run, and remembers the labels opened last', async () => {
  const first = await openList();
  expect(first.menus[0].name).toBe('推薦');
  const labels = first.menus[2].childrenLabels;
  // Label 2 is opened twice. Remembering deletes its row and adds it at the end, so the rows run
  // 0, 1, 3, 4, 5, 6, 2; reversed and cut to six they give 2, 6, 5, 4, 3, 1, and label 0 drops
  // out.
  for (const index of [0, 1, 2, 3, 4, 5, 6, 2]) first.onListItemTap(labels[index]);

  const second = await openList();
  expect(asked('api/labels')).toHaveLength(1);
  expect(asked('api/banners')).toHaveLength(1);
  expect(second.menus).toEqual(first.menus);
  // Compared field by field, because a banner from the table has only page_type, page_id and
  // jump_url of where it leads.
  expect(
    second.banners.map(({ title, imgUrl, appJumpModel }) => [title, imgUrl, appJumpModel.page_id]),
  ).toEqual(first.banners.map(({ title, imgUrl, appJumpModel }) => [title, imgUrl, appJumpModel.page_id]));
  expect(second.histories.map(({ id }) => id)).toEqual([2, 6, 5, 4, 3, 1].map((index) => labels[index].id));

  // With the flag off the table is passed over, so the ordered failure reaches the third list.
  SpManager.setBool('CategoryMenuCache', false);
  await ground.order({ path: 'api/labels', status: 500, body: {} });
  const third = await openList();
  expect(third.status).toBe('error');
  third.onRetry();
  await vi.waitFor(() => expect(third.status).toBe('content'));
});

it('leads from its banners to the same places after a sign-in', async () => {
  // Makes the banners come whole from the platform, so that a later read from the table would show
  // as a difference.
  SpManager.setBool('CategoryBannerCache', false);
  const list = await openList();
  const { banners } = list;
  await ground.signIn('homeOwner');
  await vi.waitFor(() => expect(list.waitsFor.isLoading).toBe(false));
  expect(list.banners).toEqual(banners);
});

it('shows a tab for each kind that carries the label, and loads the first', async () => {
  const total = { work_total: 3, company_total: 1, article_total: 0, video_total: 2 };
  await ground.order({ path: 'api/labels/12', body: { id: 12, name: '北歐風', meta: { total } } });
  await ground.order({ path: 'api/label_searches', status: 500, body: {} });
  const args = { categoryId: 12, categoryName: '北歐' };
  const category = ground.open('CategoryDetailPage', args, () => new CategoryDetailController());
  expect(category.labelName).toBe('北歐');
  await vi.waitFor(() => expect(category.itemNotifier.status).toBe('error'));
  expect(category.tabs.map(({ title }) => title)).toEqual(['圖片', '影音', '公司']);

  await category.itemNotifier.refresh();
  await vi.waitFor(() => expect(category.itemNotifier.status).toBe('content'));
  // The failed request came first, so the last one counts; its keyword is the name from the
  // answer, not the one from the arguments.
  expect(asked('api/label_searches').at(-1)!.query).toMatchObject({ sourceType: 'work', keyword: '北歐風' });
  category.onTabItemTap(2);
  await vi.waitFor(() => expect(category.companyNotifier.status).toBe('content'));
  expect(category.itemNotifier.items).toEqual([]);
});

it('says that a label could not be had, and leaves a list that is there alone', async () => {
  await ground.order({ path: 'api/labels/12', status: 500, body: {} });
  await ground.order({ path: 'api/related_topics/12', delay: 300, body: { data: [{ id: 1 }] } });
  const args = { categoryId: 12, categoryName: '北歐' };
  const category = ground.open('CategoryDetailPage', args, () => new CategoryDetailController());
  await vi.waitFor(() => expect(category.status).toBe('error'));
  expect(asked('api/label_searches')).toEqual([]);
  category.onRetry();
  await vi.waitFor(() => expect(category.itemNotifier.items).not.toEqual([]));
  const { items } = category.itemNotifier;
  await vi.waitFor(() => expect(category.topics).not.toEqual([]));
  // `toBe` asks for the very same array: the topics that came late didn't make the list load
  // again.
  expect(category.itemNotifier.items).toBe(items);
});
