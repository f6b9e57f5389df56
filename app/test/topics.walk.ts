/*
 * Follows one long path through the lists of topics: from the second list and its second page to a
 * topic, through a sign-in to a board that keeps it, on to a related topic and back. The title,
 * the scroll position and the count noted on the way are compared with what is there later. The
 * two functions at the end run inside the browser, so they can't use anything from the rest of the
 * module.
 */
import { expect, it } from 'vitest';
import { beginWalks, signIn } from './walk';

const app = await beginWalks();

it('leads from the popular topics to one, keeps it in a board, and back to where one was', async () => {
  const page = await app.open({ address: '?page_type=404' });
  // Looked up afresh at each use: the last `main` is the list again once the topic's page has been
  // left.
  const scroller = page.locator('main').last();
  const hot = page.getByRole('tab', { name: '最熱' });
  await hot.waitFor();
  // Scrolls the first list down, so that the other one can be seen to start from its top.
  await scroller.getByRole('article').last().scrollIntoViewIfNeeded();
  const hotList = page.waitForResponse(/api\/topics\?.*sort=hot/);
  await hot.tap(); // shows the other list from its first topic
  await hotList;
  expect(await scroller.getByRole('article').first().evaluate(topOnceDrawn)).toBeGreaterThan(0);
  // On to the second page.
  const first = await scroller.evaluate((list) => list.scrollHeight);
  // Each attempt scrolls to the end, which makes the list load more. A fifth more height counts as
  // another page: from 5000 it has to pass 6000.
  await expect
    .poll(() =>
      scroller.evaluate((list) => {
        list.scrollTo(0, list.scrollHeight);
        return list.scrollHeight;
      }),
    )
    .toBeGreaterThan(first * 1.2);
  const title = await scroller.evaluate(titleInView);
  const topic = scroller
    .getByRole('article')
    .filter({ has: page.getByRole('heading', { name: title, exact: true }) });
  await topic.scrollIntoViewIfNeeded();
  // Measured after the topic was scrolled into view, just before the tap, because the way back
  // must lead to exactly this position.
  const depth = await scroller.evaluate((list) => list.scrollTop);
  await topic.tap();
  const headline = page.getByRole('heading', { name: title, level: 1, exact: true });
  await headline.waitFor();

  const keep = page.getByRole('button', { name: '收藏' });
  // The button's text ends with the count on a line of its own: "收藏" and "12" below it give 12.
  const kept = async () => Number((await keep.innerText()).split('\n').at(-1));
  const before = await kept();
  // A visitor's tap leads to the sign-in; the second tap, as a member, opens the sheet of boards.
  await keep.tap();
  await signIn(page);
  await keep.tap();
  const sheet = page.getByRole('dialog').filter({ hasText: '加入到靈感集' });
  // Enter creates the board, which then has a button of its own to be chosen by.
  await sheet.getByRole('textbox').fill('週末想看的');
  await sheet.getByRole('textbox').press('Enter');
  await sheet.getByRole('button', { name: '週末想看的' }).tap();
  await sheet.getByRole('button', { name: '完成' }).tap();
  await page.getByText('已加入到靈感集 週末想看的').waitFor();
  await expect.poll(kept).toBe(before + 1);
  expect(await page.title()).toContain(title); // as before the sign-in

  // A related topic takes this one's place.
  await page.getByRole('region', { name: '你可能也喜歡這些專題' }).getByRole('button').first().tap();
  await headline.waitFor({ state: 'detached' });
  await page.goBack();
  await topic.waitFor();
  expect(await scroller.evaluate((list) => list.scrollTop)).toBe(depth);
  expect(app.errors).toEqual([]);
});

const topOnceDrawn = (element: Element) =>
  new Promise<number>((tell) => {
    const look = () => tell(element.getBoundingClientRect().top);
    // A callback runs before its frame is painted, so the second one is the first to come after a
    // drawn frame.
    requestAnimationFrame(() => requestAnimationFrame(look));
  });

/** Topics far from the view aren't drawn, and where the list has just been scrolled to, they come a frame later. */
async function titleInView(list: Element): Promise<string> {
  for (let frame = 0; frame < 10; frame++) await new Promise(requestAnimationFrame);
  const topics = [...list.querySelectorAll('article')];
  // Takes the first topic that starts below the upper quarter: in a view 800 high, the first whose
  // top is beyond 200. One cut off at the upper edge is passed over.
  const inView = topics.find((topic) => topic.getBoundingClientRect().top > innerHeight / 4)!;
  return inView.querySelector('h1, h2, h3')!.textContent!;
}
