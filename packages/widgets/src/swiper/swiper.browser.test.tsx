/*
 * Runs the carousel and the ticker in a real browser on a clock that the tests move by hand.
 * `show` draws both in a page that can scroll, and the tests read the carousel's place from its
 * counter, such as 1/3. Between a change on the page and a step of the clock they wait some
 * frames, so that effects and visibility reports have arrived. The controller is shared by the
 * tests, so one that stops it must start it again.
 */
import { type DrivenClock, driveClock } from '@atrio/basics/test/driven_clock';
import { configure } from 'mobx';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { drawFinger } from '../../test/finger';
import { MarqueeSwiper } from './marquee_swiper';
import { Swiper } from './swiper';
import { SwiperController } from './swiper_controller';
import { FractionRectPaginationBuilder } from './swiper_pagination';

configure({ enforceActions: 'never' });

let root: Root;
let time: DrivenClock;
let taps: number[];
const controller = new SwiperController();

const show = (texts: string[]) =>
  root.render(
    <div id="page" style={{ width: 300, height: 300, overflow: 'auto' }}>
      <div id="carousel" style={{ height: 200 }}>
        <Swiper
          itemCount={3}
          controller={controller}
          itemBuilder={(index) => (
            <button type="button" style={{ width: '100%', height: '100%' }} onClick={() => taps.push(index)}>
              {index}
            </button>
          )}
          pagination={(config) => <FractionRectPaginationBuilder {...config} />}
        />
      </div>
      <div id="ticker" style={{ height: 30 }}>
        <MarqueeSwiper texts={texts} />
      </div>
      <div style={{ height: 900 }} />
    </div>,
  );

beforeEach(async () => {
  // The clock is taken over before anything renders and released after the unmount.
  time = driveClock();
  taps = [];
  root = createRoot(document.body.appendChild(document.createElement('div')));
  show(['北歐', '日式']);
  await expect.poll(counter).toBe('1/3');
  await expect.poll(() => find('[class*=row]').style.transform).not.toBe(''); // what moves it has come
  await seen();
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
  time.release();
});

const find = (selector: string) => document.querySelector<HTMLElement>(selector)!;
/**
 * The counter may be asked for before the first render, when there is no carousel yet.
 */
const counter = () => find('#carousel')?.querySelector('section > div:last-child')?.textContent;
const ticker = () => find('#ticker').textContent;
/** Enough frames for effects to run and for the browser to report what is in sight. */
const seen = async () => {
  for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame);
};

it('moves on every 3 seconds, round and round', async () => {
  for (const place of ['2/3', '3/3', '1/3']) {
    await time.advance(3000);
    await expect.poll(counter).toBe(place);
  }
});

it.each([
  ['covered by a page', () => find('#page').style.setProperty('content-visibility', 'hidden')],
  ['scrolled out of sight', () => find('#page').scrollTo(0, 500)],
  ['told to', () => controller.stopAutoplay()],
])('rests while %s', async (_, hide) => {
  // The 6 seconds at rest would be enough for two turns. Afterwards the counter must still say 1/3
  // and need a full 3 seconds to move on.
  hide();
  await seen();
  await time.advance(6000);
  find('#page').style.removeProperty('content-visibility');
  find('#page').scrollTo(0, 0);
  // Needed after `stopAutoplay`; the other two cases have only the page to put back.
  controller.startAutoplay();
  await seen();
  expect(counter()).toBe('1/3');
  await time.advance(3000);
  await expect.poll(counter).toBe('2/3');
});

it('turns under the finger without a tap, and lets the page scroll', async () => {
  // The finger goes 190 pixels left and 20 down, starting and ending on the button, which must not
  // count as a click.
  await drawFinger(find('#page'), [250, 50], [200, 52], [120, 60], [60, 70]);
  await expect.poll(counter).toBe('2/3');
  expect(find('#page').scrollTop).toBe(0);
  await drawFinger(find('#page'), [150, 150], [152, 120], [156, 80], [158, 20]);
  await expect.poll(() => find('#page').scrollTop).toBeGreaterThan(50);
  expect([counter(), taps]).toEqual(['2/3', []]);
});

it('keeps the ticker going when its parent is drawn again, and restarts it with other texts', async () => {
  await time.advance(2000);
  // A new array with the same texts. The 2 seconds already gone have to count, or one more second
  // wouldn't bring the next text.
  show(['北歐', '日式']);
  await time.advance(1000);
  // The text that leaves may still be there beside the new one, hence `toContain`. After other
  // texts the ticker starts over with a single item, so an exact match is right.
  await expect.poll(ticker).toContain('日式');
  show(['現代', '輕奢']);
  await expect.poll(ticker).toBe('現代');
});

it.each(['horizontal', 'vertical'] as const)(
  'two pages too few to go round: the first of a %s row stands in the middle, then the second',
  async (way) => {
    root.render(
      <div id="place" style={{ width: 300, height: 300 }}>
        <Swiper
          itemCount={2}
          scrollDirection={way}
          viewportFraction={0.8}
          scale={0.9}
          itemBuilder={(index) => <p id={`page${index}`} style={{ height: '100%', margin: 0 }} />}
        />
      </div>,
    );
    const box = (id: string) => find(id).getBoundingClientRect();
    // For each page, its distance from the frame's start along the way it moves, and its width as
    // drawn, scaling included.
    const middles = () => {
      const place = box('#place');
      return [0, 1].map((index) => {
        const page = box(`#page${index}`);
        const away = way === 'horizontal' ? page.left - place.left : page.top - place.top;
        return [Math.round(away), Math.round(page.width)];
      });
    };
    // A page takes 0.8 of 300 pixels along the row, so 240, and the full 300 across it. The
    // measured width is therefore 240 in a row and 300 in a column.
    const large = way === 'horizontal' ? 240 : 300;
    // The middle page starts at (300 - 240) / 2 = 30. The next would start at 270, but shrinking
    // 240 to 216 about its middle moves its edge by 12, to 282.
    const first = [
      [30, large],
      [282, large * 0.9],
    ];
    // One turn on, the first page lies 240 back: 30 - 240 + 12 = -198.
    const second = [
      [-198, large * 0.9],
      [30, large],
    ];
    await expect.poll(() => find('#place [class*=row]').style.transform).not.toBe('');
    await expect.poll(middles).toEqual(first);
    // Gives autoplay time to start before the clock moves.
    await seen();
    await time.advance(3000);
    await expect.poll(middles).toEqual(second);
  },
);
