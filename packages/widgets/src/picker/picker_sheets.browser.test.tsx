/*
 * Opens real sheets in a browser page and checks what their promises answer. Each test gets a
 * fresh host with a layer already on it, and the sheets appear above that. Taps look up elements
 * by their visible text, after the top layer has arrived.
 */
import { LayersView, layers } from '@atrio/toolkit';
import { configure } from 'mobx';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { showCallTimePicker, showOptionPicker, showPatternPicker } from './picker_sheets';

let root: Root;
// Keeps MobX from warning when state is changed outside an action.
configure({ enforceActions: 'never' });

beforeEach(() => {
  document.body.style.cssText = '--u: 0.5px; --r: 0.5px; --bottom-bar: 0px';
  const host = document.body.appendChild(document.createElement('div'));
  host.id = 'host';
  host.style.cssText = 'position: relative; height: 500px';
  const page = layers.show(() => null);
  root = createRoot(host);
  root.render(<LayersView layers={layers} broken={() => null} />);
  // Vitest runs a function returned from `beforeEach` as cleanup after the test.
  return () => page.close();
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

/** Once the sheet has come in. */
async function tap(name: string) {
  await expect.poll(() => layers.top?.phase).toBe('shown');
  const items = [...document.querySelectorAll<HTMLElement>('button, label, [role=option]')];
  // The text must match exactly; if nothing does, the call throws and the test fails.
  items.find(({ textContent }) => textContent === name)!.click();
}

const options = (...names: string[]) => names.map((value) => ({ value }));

test('answers where the wheels stand, also untouched ones; without a list for the kind, none is asked for', async () => {
  const lists = { room: options('1房', '2房'), hall: options('1廳', '2廳'), bath: options('1衛') };
  // The -1 for `bath` is raised to 0, and `hall` stays at 1 untouched. There is no list for
  // `kind`, so the answer has no such key.
  const picking = showPatternPicker(lists, { room: 0, hall: 1, bath: -1 });
  await tap('2房');
  // The answer is read at the moment of confirming, so the wheel must have reached 2房 first.
  await expect.poll(() => document.querySelector('[aria-selected=true]')?.textContent).toBe('2房');
  await tap('確認');
  expect(await picking).toEqual({ room: 1, hall: 1, bath: 0 });
});

test('large texts are not cut, and stand on the line: a wheel with short ones gives room', async () => {
  document.body.style.setProperty('--text', '1.3');
  document.getElementById('host')!.style.width = '375px';
  const lists = {
    room: options('5房以上', '開放格局'),
    hall: options('4廳'),
    bath: options('4衛以上'),
    kind: options('老屋翻新'),
  };
  void showPatternPicker(lists, { room: 0, hall: 0, bath: 0, kind: 0 });
  await expect.poll(() => layers.top?.phase).toBe('shown');
  const texts = [...document.querySelectorAll<HTMLElement>('[role=option] > span')];
  // Content wider than its box is cut off; the next check finds texts that have grown taller than
  // their row.
  const cut = texts.filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth);
  const low = texts.filter((text) => text.clientHeight > text.parentElement!.clientHeight);
  layers.top?.close();
  // Five is the number of all options, 2 + 1 + 1 + 1. Without it the test would also pass if no
  // texts were found.
  expect([texts.length, cut, low]).toEqual([5, [], []]);
});

test('has no answer when it is called off, or when there is nothing to pick', async () => {
  const calledOff = showOptionPicker(options('台北市'), 0);
  await tap('取消');
  expect(await calledOff).toBeUndefined();
  // Index 0 is not below a length of 0, so even 確認 gives no answer.
  const empty = showOptionPicker([], 0);
  await tap('確認');
  expect(await empty).toBeUndefined();
});

test('ticks times of day without touching those it was given', async () => {
  const ticks = [true, false, false];
  const picking = showCallTimePicker(['上午', '中午', '下午'], ticks);
  await tap('上午');
  await tap('下午');
  await tap('確認');
  expect(await picking).toEqual([false, false, true]);
  expect(ticks).toEqual([true, false, false]);
});
