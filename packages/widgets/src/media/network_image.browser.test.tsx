/*
 * Runs the picture components in a real browser while the DevTools protocol blocks one address, to
 * show that a failed picture comes back without a tap. Time is driven by hand, so the growing
 * pauses between attempts cost no real waiting.
 */
import { type DrivenClock, driveClock } from '@atrio/basics/test/driven_clock';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { cdp } from 'vitest/browser';
import { WrapperCachedNetworkImage } from './network_image';
import { WrapperImage } from './wrapper_image';

let root: Root;
let time: DrivenClock;

beforeEach(async () => {
  time = driveClock();
  root = createRoot(document.body.appendChild(document.createElement('div')));
  await cdp().send('Network.enable');
});
afterEach(() => {
  root.unmount();
  time.release();
});

/**
 * Each call replaces the whole list, so an empty one lifts the block.
 */
const block = (urls: string[]) => cdp().send('Network.setBlockedURLs', { urls });
const picture = () => document.querySelector('img');

test('a picture that failed in an outage comes by itself', async () => {
  await block(['*logo_welcome*']);
  const url = `${location.origin}/app/public/assets/images/logo/logo_welcome.svg`;
  root.render(<WrapperCachedNetworkImage url={url} background="#eee" isEager />);
  // With a background given, a failed picture becomes an `<i>`; seeing it proves the first failure
  // was noted before time moves on.
  await expect.poll(() => [document.querySelector('i') !== null, picture()]).toEqual([true, null]);
  await time.advance(2000);
  await expect.poll(picture).toBeNull();
  await block([]);
  // The pause doubles: 2000 ms after the first failure, 4000 after the second.
  await time.advance(4000);
  await expect.poll(() => picture()?.naturalWidth).toBeGreaterThan(0);
});

test("one of the app's own does so too, as soon as there is a line again, and shows no torn frame until then", async () => {
  await block(['*logo_welcome*']);
  root.render(<WrapperImage name="../../app/public/assets/images/logo/logo_welcome" isMoving size={40} />);
  await expect.poll(() => picture()?.style.visibility).toBe('hidden');
  await block([]);
  dispatchEvent(new Event('online'));
  await expect.poll(() => picture()?.style.visibility).toBe('');
  expect(picture()?.naturalWidth).toBeGreaterThan(0);
});
