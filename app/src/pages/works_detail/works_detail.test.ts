/*
 * Tests the controller of a work's page by calling the handlers that its view would call. The
 * helper open orders an answer for the work, opens the page and waits for its content; the tests
 * then check indices, routes, toasts and reported events. The ground and the toast spy are shared,
 * so the calls recorded by mocks are cleared before each test.
 */
import { SpManager } from '@atrio/cache';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { shellServices } from '../../actions/shell_services';
import { WorksDetailController } from './works_detail_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
/**
 * The ids equal the places, and the kitchen stands between two pictures of the living room.
 * Grouping by room therefore shows as a change of order, from 0, 1, 2 to 0, 2, 1.
 */
const images = ['客廳', '廚房', '客廳'].map((space_cn, id) => ({ id, space_cn }));
beforeEach(() => vi.clearAllMocks());

async function open(work: object, args = {}) {
  await ground.order({ path: 'hyperf/works/7', body: { data: work } });
  const page = ground.open('WorksDetailPage', { worksId: '7', ...args }, () => new WorksDetailController());
  await vi.waitFor(() => expect(page.status).toBe('content'));
  return page;
}
const opened = () => {
  const { name, arguments: args } = routeManager.currentRoute!;
  return [name, args.worksPageViewIndex];
};

it('begins with the panorama of a work that has one, and counts real pictures only', async () => {
  const page = await open({ is_vr: true, images });
  expect(page.coverPages.map(({ picture, isPanorama }) => (isPanorama ? 'turn' : picture.id))).toEqual([
    ...['turn', 0, 2, 1],
  ]);
  expect(page.rooms.map(({ label }) => label)).toEqual(['720°環景', '客廳(2)', '廚房(1)']);
  // Tab 2 is the kitchen, which begins at page 3 behind the panorama and two pictures. The browser
  // doesn't count the panorama, so page 3 opens there as picture 2.
  page.onCoverTabBarTap(2);
  expect(page).toMatchObject({ coverIndex: 3, roomIndex: 2 });
  page.onCoverImageTap(3);
  expect(opened()).toEqual(['WorksBrowserSinglePage', 2]);
});

it('begins at the picture that one came from, and leads on to the list that one came from', async () => {
  // Picture 1 is the kitchen, which the grouping moves to page 2. The mask stays away because the
  // page doesn't begin at page 0.
  const page = await open({ images }, { imageId: '1', worksMulti: true });
  expect(page).toMatchObject({ coverIndex: 2, showCoverMask: false });
  // This share is exactly at the limit and must leave the page where it is; the next one is just
  // above it and opens the last of three pictures.
  page.onCoverPull(0.2, true);
  expect(opened()[0]).toBe('WorksDetailPage');
  page.onCoverPull(0.21, true);
  expect(opened()).toEqual(['WorksBrowserMultiPage', 2]);
});

it.each([
  [404, '當前作品不存在或者已經下架'],
  [500, '請求內容失敗'],
])('says once why it has nothing to show: %s', async (status, words) => {
  await ground.order({ path: 'hyperf/works/7', status, body: {} });
  // The delay lets the work fail first, so the recommendations find that failure and add no toast
  // of their own.
  await ground.order({ path: 'v1/works_recommend', status: 403, body: { message: '沒有推薦' }, delay: 200 });
  const page = ground.open('WorksDetailPage', { worksId: '7' }, () => new WorksDetailController());
  await vi.waitFor(() => expect(page.status).toBe('error'));
  await vi.waitFor(() => expect(page.recommended.hasFailed).toBe(true));
  expect(toast.mock.calls).toEqual([[words]]);
});

it('tells the platform which of the works like it was opened', async () => {
  const tell = vi.spyOn(shellServices, 'saveEventV1').mockReturnValue();
  const page = await open({ images });
  // Recommendations load apart from the work, so they may still be on their way when the page has
  // content.
  await vi.waitFor(() => expect(page.recommendList).not.toEqual([]));
  const [work] = page.recommendList;
  page.onRecommendItemTap(work);
  expect(tell.mock.calls).toMatchObject([[{ event_action: 'click', source_id: `${work.id}` }]]);
});

it('gives its hints once', async () => {
  // The flag outlives a page, and an earlier test may have set it; without it, the first page here
  // is a first look again.
  SpManager.remove('WorkDetailGifMask');
  const first = await open({ images });
  expect(first.showCoverMask).toBe(true);
  first.onCoverPageChanged(1);
  expect(first.showCoverMask).toBe(false);
  const second = await open({ images });
  expect(second).toMatchObject({ showCoverMask: false, contact: { showImBubble: false } });
});

it('says when a company takes no questions', async () => {
  const count = vi.spyOn(shellServices, 'saveBehavior').mockReturnValue();
  const page = await open({ company: { is_open_message: false, has_im: false } });
  page.contact.onBottomBarConsultTap();
  page.contact.onBottomBarImContactTap();
  expect(toast.mock.calls).toEqual([
    ['抱歉，當前設計公司未開啟私訊功能'],
    ['抱歉，當前設計公司未開啟即時通訊功能'],
  ]);
  // Both handlers return at the refusal, before the contact is counted.
  expect(count).not.toHaveBeenCalled();
});
