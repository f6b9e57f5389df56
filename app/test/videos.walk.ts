/*
 * Walks a phone through the videos of the built app: playing from the feed, reaching a player that
 * failed at first, commenting, stopping when covered, and searching. All walks share one app and
 * platform, started once at the head, while each opens a phone of its own that is closed after it.
 * What the platform was told therefore piles up from walk to walk. The first walk counts every
 * watch time and so has to run before others that leave some; a later one asks for its own video
 * by id.
 */
import { expect, it } from 'vitest';
import { beginWalks, signIn } from './walk';

const app = await beginWalks();

type Note = { event: string; data: { id: number; time_count: number } };

/** How long videos were watched, or one of them, as the platform was told, in seconds. */
const watchTimes = async (video?: number): Promise<number[]> => {
  // The records hold everything told since the platform started or was reset, not just what this
  // walk caused.
  const notes: Note[] = await app.records('statistics');
  const times = notes.filter(({ event }) => event === 'api/videos/time').map(({ data }) => data);
  // Without an id every video counts. With one, only its own times stay: `watchTimes(5)` drops
  // what a walk before has left for another video.
  return times.filter(({ id }) => !video || id === video).map(({ time_count }) => time_count);
};

it('plays a video of the home feed by itself, also over the whole screen, and leads to the next one', async () => {
  const page = await app.open();
  const feed = page.getByRole('feed');
  const card = feed.getByRole('button', { name: /^影片：/ }).first();
  await expect
    .poll(async () => {
      // Each try scrolls 600 pixels further, until a video card is among what the feed has drawn.
      // `card` is already narrowed to the first match, so its count is 0 or 1 however many there
      // are.
      await feed.evaluate((list) => list.closest('[class*=_scroller_]')!.scrollBy(0, 600));
      return card.count();
    })
    .toBe(1);
  await card.tap();

  // A pause button means that it is playing, and nothing but the card was tapped.
  await page.getByRole('button', { name: '暫停' }).waitFor();
  await page.getByRole('button', { name: '全螢幕', exact: true }).tap();
  const large = page.getByRole('dialog').getByRole('button', { name: '退出全螢幕' });
  await large.waitFor();
  // The full screen is a step of its own in the history: going back closes just that, and the
  // video plays on below to its end.
  await page.goBack();
  await large.waitFor({ state: 'detached' });
  // At its end it goes back to its beginning, and what was seen of it is counted.
  await page.getByRole('button', { name: '播放', exact: true }).waitFor();
  // The report comes in on its own time after the end, hence the poll.
  await expect.poll(() => watchTimes()).toHaveLength(1);
  expect((await watchTimes())[0]).toBeGreaterThan(5);

  const title = page.getByRole('heading', { level: 1 });
  const first = await title.textContent();
  const next = page.getByRole('region', { name: '推薦影音' }).getByRole('button').first();
  const nextTitle = await next.innerText();
  await next.tap();
  // While one page takes the place of the other there may be two headings, on which `textContent`
  // would throw. Reading them as a list waits until the new one stands alone.
  await expect.poll(() => title.allTextContents()).toEqual([nextTitle]);
  expect(nextTitle).not.toBe(first);
  // One step back is enough to reach the feed after two videos, so the second must have taken the
  // place of the first in the history.
  await page.goBack();
  await title.waitFor({ state: 'detached' });
  await card.waitFor();
  expect(app.errors).toEqual([]);
});

it('plays a video once the line is back that was away when its player should have come', async () => {
  const page = await app.open();
  // Set before the page is opened, so that it meets the first two requests for the player. After
  // these the route no longer applies and the third goes through.
  await page.route('**/video_site/embed/*', (route) => route.abort(), { times: 2 });
  await page.goto(`${app.url}?page_type=204&page_id=4`);
  await page.getByRole('button', { name: '暫停' }).waitFor();
  await page.goBack(); // the tries have left no steps of their own
  await page.getByRole('heading', { level: 1 }).waitFor({ state: 'detached' });
});

it('lets people talk about a video that came by a link, below what the video platform says', async () => {
  // Both answers are held back, so that the tap on the comment button comes before there is
  // anything to scroll to.
  for (const path of ['api/comments', 'api/videos/:videoId/recommends'])
    await app.order({ path, delay: 2500 });
  const page = await app.open({ address: '?page_type=204&page_id=1' });
  const bar = page.getByRole('contentinfo');
  const toComments = bar.getByRole('button', { name: /^評論 \d/ });
  const comments = page.getByRole('region', { name: '留言內容' });
  await toComments.tap(); // leads there, though nothing is there yet
  await comments.getByRole('article').first().waitFor();
  // Dividing by ten before rounding leaves some play: any top edge from 215 up to just below 225
  // pixels gives 22.
  await expect.poll(async () => Math.round((await comments.boundingBox())!.y / 10)).toBe(22); // below the video

  const outside = page.getByRole('region', { name: 'YouTube留言' });
  await outside.getByText('查看更多').tap();
  const panel = page.getByRole('dialog');
  await panel.getByText('3條回覆').waitFor();
  // One article more than the three replies that the heading announces. The single button allowed
  // in the panel means that these comments offer none to like or answer them.
  await expect.poll(() => panel.getByRole('article').count()).toBe(4);
  await expect.poll(() => panel.getByRole('button').count()).toBe(1);
  // The video above can be used meanwhile; the way back closes what lies below it first.
  await page.getByRole('button', { name: '暫停' }).tap();
  await page.getByRole('button', { name: '播放' }).waitFor();
  await page.getByRole('button', { name: '返回' }).tap();
  await panel.waitFor({ state: 'detached' });

  // Nobody is signed in yet, so the tap leads to the sign-in first. The field to write in comes up
  // after it without a second tap.
  await page.getByText('評論內容請勿留下個人資料').tap();
  await signIn(page);
  // The panel of replies is a dialog as well; only the text box tells the two apart.
  const input = page.getByRole('dialog').filter({ has: page.getByRole('textbox') });
  const write = async (text: string) => {
    await input.getByRole('textbox').fill(text);
    await input.getByRole('button', { name: '發送' }).tap();
    // Must be gone before the walk goes on, since `panel` stands for any dialog and would match
    // two while this one is open.
    await input.waitFor({ state: 'detached' });
  };
  // Read just before writing, as the walk relies on the difference and not on a fixed number: 12
  // would have to become 13, and 12 again at the end.
  const said = Number(await toComments.innerText());
  await write('這盞吊燈哪裡買？');
  await expect.poll(() => toComments.innerText()).toBe(`${said + 1}`);
  const comment = comments.getByRole('article').first();
  await comment.getByText('這盞吊燈哪裡買？').waitFor();
  await comment.getByRole('button', { name: '0回覆' }).tap();
  await write('燈具行');

  await comment.getByText('燈具行').tap();
  await panel.getByText('1條回覆').waitFor();
  await panel.getByRole('button', { name: '寫回覆...' }).tap();
  await write('謝謝！');
  await panel.getByText('2條回覆').waitFor();
  const answer = panel.getByRole('article').filter({ hasText: '謝謝！' });
  await answer.getByRole('button', { name: '讚' }).tap();
  await answer.getByRole('button', { name: '讚 1', pressed: true }).waitFor();
  await answer.getByRole('button', { name: /^留言/ }).tap();
  // Serves for the reply and for the comment: each opens the same choice by a tap on its text
  // button, and deleting has to be confirmed.
  const confirmDeletion = async () => {
    await page.getByRole('button', { name: '刪除' }).tap();
    await page.getByRole('button', { name: '是', exact: true }).tap();
  };
  await confirmDeletion();
  await panel.getByText('1條回覆').waitFor();
  await answer.waitFor({ state: 'detached' });
  await panel.getByRole('button', { name: '關閉', exact: true }).tap();
  await panel.waitFor({ state: 'detached' });

  await comment.getByRole('button', { name: /^留言/ }).tap();
  await confirmDeletion();
  await comments.getByText('這盞吊燈哪裡買？').waitFor({ state: 'detached' });
  // Back to the number from before, although the comment still had one reply when it was deleted.
  await expect.poll(() => toComments.innerText()).toBe(`${said}`);

  const like = bar.getByRole('button', { name: '點讚' });
  const likes = Number(await like.innerText());
  await like.tap();
  await expect.poll(async () => Number(await like.innerText())).toBe(likes + 1);
  expect(app.errors).toEqual([]);
});

it('plays a video that has a page of its own, until something covers it', async () => {
  const page = await app.open({ address: '?page_type=204&page_id=5' });
  const film = page.frameLocator('iframe[title="影片"]').locator('video');
  const isPaused = () => film.evaluate((video: HTMLVideoElement) => video.paused);
  await expect.poll(isPaused).toBe(false);
  // Lets some time be watched before the video is covered, so that there is something to report.
  await page.waitForTimeout(1500);
  await page.getByRole('region', { name: '公司' }).getByRole('button').first().tap();
  await expect.poll(isPaused).toBe(true);
  // Being covered is enough for the report; the video has neither ended nor been left by the way
  // back.
  await expect.poll(() => watchTimes(5)).toHaveLength(1);
  expect(app.errors).toEqual([]);
});

it('finds a video by words, and offers to try again when it does not come', async () => {
  const page = await app.open();
  await page.getByRole('button', { name: '搜索' }).first().tap();
  const box = page.getByRole('textbox', { name: '搜索' });
  await box.fill('看平面圖');
  await box.press('Enter');
  // Ordered only once the search is done, and before the tap that asks for the video. It is not
  // cancelled: the order is used up by the first request, so trying again succeeds.
  await app.order({ path: 'api/videos/:id', status: 500 });
  await page
    .getByRole('button', { name: /^影片：/ })
    .first()
    .tap();
  await page.getByRole('button', { name: /重試/ }).tap();
  await page.getByRole('heading', { name: '本案說明' }).waitFor();
  expect(app.errors).toEqual([]);
});
