import { analytics } from '@atrio/plugins';
import { loadManager, PageScope, routeManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { OldWorkModel } from '../../models/work_model';
import { PanoramicDetailController } from './panoramic_detail_controller';
import { PanoramicListController } from './panoramic_list_controller';

const ground = await startGround({ startTime: new Date(2024, 2, 7) });
const { platform, time } = ground;

it('lists every home that turns, and opens one', async () => {
  const page = new PageScope().make(() => new PanoramicListController());
  const { list } = page;
  await list.refresh();
  // Goes through all the pages, since the comparison below covers every work with a panorama and
  // also its order.
  while (list.footer !== 'ended') await list.loadMore();
  const works = platform.run.world.works.filter(({ panorama }) => panorama);
  expect(list.items.map(({ id }) => Number(id))).toEqual(works.map(({ id }) => id));

  const told = vi.spyOn(analytics, 'logEvent');
  for (const work of [new OldWorkModel({ id: '8' }), new OldWorkModel({ id: '14', is_new: true })]) {
    page.onListItemClick(work);
    // Waits for the first work's page before the next tap, so that the two navigations can't
    // overlap.
    await vi.waitFor(() => expect(routeManager.currentRoute?.arguments.worksId).toBe(work.id));
  }
  // Two taps give three names: the second work is marked as new and is logged as such besides the
  // ordinary click.
  expect(told.mock.calls.map(([name]) => name)).toEqual([
    '七列_卡片_卡片点击',
    '七列_卡片_最新卡片点击',
    '七列_卡片_卡片点击',
  ]);
  expect(routeManager.currentRoute?.name).toBe('WorksDetailPage');
});

it('tells how long somebody looked, without the time in the background', async () => {
  // A bare event target is enough in place of the document: hidden and visibilitychange are all
  // that turnTo needs.
  const phone = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('document', phone);
  const turnTo = (state: 'back' | 'front') => {
    phone.hidden = state === 'back';
    phone.dispatchEvent(new Event('visibilitychange'));
  };

  const scope = new PageScope({ panoramic_work_id: '8' });
  const page = scope.make(() => new PanoramicDetailController());
  page.onInit();
  page.onReady();
  page.webLoadStarted();
  // These 4 seconds of loading must not count. Looking starts with webLoadFinished: 5.9 seconds
  // until the background are told as 5, the minute away as nothing, and the last 3 seconds as 3.
  await time.advance(4000);
  page.webLoadFinished();
  await time.advance(5900);
  turnTo('back');
  await time.advance(60_000);
  turnTo('front');
  await time.advance(3000);
  page.onClose();
  scope.dispose();

  const event = { page_type: '206', page_id: '8', source_id: '8', event_name: '720' };
  await vi.waitFor(async () => {
    const notes = await ground.standIn('records?service=statistics');
    // The arrays must be equally long, so an extra record, for the minute away for instance, would
    // fail the test.
    expect(notes.map(({ data }: { data: object }) => data)).toMatchObject([
      { data: [{ ...event, event_value: '5' }] },
      { data: [{ ...event, event_value: '3' }] },
    ]);
  });
  vi.unstubAllGlobals();
});

it('uncovers the back button when a viewer never loads, and when the page closes', async () => {
  const hide = vi.spyOn(loadManager, 'hide');
  const scope = new PageScope();
  const page = scope.make(() => new PanoramicDetailController());
  page.webLoadStarted();
  // No webLoadFinished comes, so it is the passing of time that has to take the cover away.
  await time.advance(20_000);
  expect(hide).toHaveBeenCalledTimes(1);
  // Covers the page a second time; the scope then ends before any time passes, so the second call
  // to hide comes from disposing.
  page.webLoadStarted();
  scope.dispose();
  expect(hide).toHaveBeenCalledTimes(2);
});
