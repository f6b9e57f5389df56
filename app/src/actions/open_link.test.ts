/*
 * Checks which addresses openLink hands to the launcher and which hosts isOnHost takes for its
 * own, with launcher and toast mocked.
 */
import { launcher } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { isOnHost, openLink } from './open_link';

const toast = vi.spyOn(ToastManager, 'show').mockImplementation(() => {});
const open = vi.spyOn(launcher, 'open').mockReturnValue(true);

// The cases count calls, so those of the case before must be forgotten; `open` still returns true.
beforeEach(() => void vi.clearAllMocks());

test.each([
  ['https://home.tw/a?b=c', true],
  ['tel:02-2345,6', true],
  ['mailto:hi@home.tw', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['intent://scan/#Intent;end', false],
  ['file:///etc/passwd', false],
  ['/works/1', false],
  ['', false],
])('openLink(%j)', (address, isOpened) => {
  expect(openLink(address)).toBe(isOpened);
  expect(open).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  // A refused address is told exactly once, an opened one not at all.
  expect(toast.mock.calls).toEqual(isOpened ? [] : [['鏈接跳轉失敗']]);
});

// A bare `home.tw` isn't an absolute address and fails to parse, so it is on no host.
test.each([
  ['https://home.tw/1', true],
  ['https://M.home.tw/1', true],
  ['https://evilhome.tw/1', false],
  ['https://evil.tw/?home.tw', false],
  ['https://home.tw@evil.tw/', false],
  ['home.tw', false],
])('isOnHost(%j)', (address, isOwn) => expect(isOnHost(address, 'home.tw')).toBe(isOwn));
