/*
 * Exercises the topic list, the topic page and the row builder. The controllers are opened on one
 * shared ground, which can be told to answer a path late or with an error, and the tests then wait
 * for the controllers' state to settle. The toast spy is shared too and isn't reset between tests,
 * so a check must look for a particular call or the last one. The final cases need no controller:
 * they feed raw data to the model and read the rows.
 */
import { ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { TapGuard } from '../../actions/tap_guard';
import { ArticleModel } from '../../models/article_model';
import { ThemeDetailBean, themeRows } from './theme_detail_bean';
import { ThemeDetailController } from './theme_detail_controller';
import { ThemeListController } from './theme_list_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

it('shows the chosen tab only, however late the other one is answered', async () => {
  const list = ground.open('ThemeListPage', {}, () => new ThemeListController());
  const titles = () => list.list.items.map(({ title }) => title);
  const byViews = ground.platform.run.world.themes.toSorted((one, other) => other.viewCount - one.viewCount);

  await ground.order({ path: 'api/topics', delay: 300 });
  list.onTabBarSwitch(1);
  await vi.waitFor(() => expect(titles()).toHaveLength(10));
  expect(titles()).toEqual(byViews.slice(0, 10).map(({ title }) => title));
  await vi.waitFor(() => expect(list.list.status).toBe('content'));
  // Read once more after the list has settled, since a late answer for the other order could still
  // have replaced the titles.
  expect(titles()[0]).toBe(byViews[0].title);

  await ground.order({ path: 'api/topics', status: 422, body: {} });
  list.onTabBarSwitch(0);
  // Nothing is awaited between the tap and this line, so the list has to turn to loading at once.
  expect(list.list.status).toBe('loading');
  await vi.waitFor(() => expect(list.list.status).toBe('error'));
  expect(toast).toHaveBeenCalledWith('數據載入失敗!');
  // Topics of the former tab must not stay under the newly chosen one when its request fails.
  expect(titles()).toEqual([]);
});

it('counts one like when two taps are answered late', async () => {
  // Both taps are let past the guard, so that the like itself has to cope with two calls at once.
  vi.spyOn(TapGuard.prototype, 'accepts').mockReturnValue(true);
  await ground.order({ path: 'api/favors', delay: 50, body: {}, times: 'always' });
  const theme = ground.open('ThemeDetailPage', { themeId: '1' }, () => new ThemeDetailController());
  await vi.waitFor(() => expect(theme.status).toBe('content'));
  const { favorCount } = theme.detail;
  await Promise.all([theme.onPraiseClick(), theme.onPraiseClick()]);
  // From a count of 12, say, the result must be 13: neither 14 from counting twice nor 12 from a
  // second tap that takes the like back.
  expect(theme.detail).toMatchObject({ isFavor: true, favorCount: favorCount + 1 });
});

it('has the editors say hello to home owners only', async () => {
  const theme = ground.open('ThemeDetailPage', { themeId: '1' }, () => new ThemeDetailController());
  const ofEditors = new ArticleModel({ company: { id: '9', is_self_editorial_department: true } });
  const greetings = () => ground.sent.filter(({ path }) => path === 'api/im/autoReply').length;
  await ground.signIn('designer');
  await theme.onConsultBtnClick(ofEditors);
  // The refusal has to come before anything is sent: no greeting, and the toast as the latest one
  // shown.
  expect([greetings(), toast.mock.lastCall]).toEqual([0, ['當前帳號不支援此功能']]);
  await ground.signIn('homeOwner');
  await theme.onConsultBtnClick(ofEditors);
  expect(greetings()).toBe(1);
});

it.each([
  ['large', 'title company large large'],
  ['small', 'title small small small'],
  ['company', 'title company company company'],
  ['', 'title large large large'],
])('draws the entries of a topic in mode "%s" as %s', (mode, expected) => {
  // The video is neither an article nor a link, so it gives no row; the link therefore comes last.
  // Only the second group lacks is_show, which leaves one title and three cards in each mode.
  const assocs = [
    { type: 'article', article: { title: '有公司', company: { name: '半日閒空間' } } },
    { type: 'article', article: { title: '沒有公司' } },
    { type: 'link', title: '鏈接', url: 'https://atrio.test/a' },
    { type: 'video', title: '影片' },
  ];
  const groups = [
    { name: '先看這幾間', is_show: true, assocs: { data: assocs.slice(0, 2) } },
    { name: '不顯示', assocs: { data: assocs.slice(2) } },
  ];
  const rows = themeRows(new ThemeDetailBean({ mode, groups: { data: groups } }));
  expect(rows.map((row) => row.mode).join(' ')).toBe(expected);
  const link = rows.at(-1)!;
  expect('article' in link && link.article.appJumpModel).toMatchObject({
    page_type: 800,
    jump_url: 'https://atrio.test/a',
  });
});
