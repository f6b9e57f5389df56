/*
 * Checks that `addEventHandler` holds back the launch link once, not for good.
 */
import { Capacitor } from '@capacitor/core';
import { expect, it, vi } from 'vitest';
import { appLinks } from './app_links';

/** Links as Android hands them over; it keeps the one that started the app for whoever listens first. */
const phone = vi.hoisted(() => ({
  launchLink: 'https://home.tw/?page_type=404',
  open: (_: { url: string }) => {},
}));
vi.mock('@capacitor/app', () => ({
  App: {
    getLaunchUrl: async () => ({ url: phone.launchLink }),
    addListener: async (_: string, listener: typeof phone.open) => {
      phone.open = listener;
      // Comes while `addListener` still runs, so the handler must know the launch link before it
      // listens.
      listener({ url: phone.launchLink });
    },
  },
}));

it('hands on the links that come while the app runs, but not the one that started it', async () => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  const handler = vi.fn();
  await appLinks.addEventHandler(handler);
  expect(handler).not.toHaveBeenCalled();
  // The empty link is dropped. The launch link now counts as new, since the first event cleared
  // the remembered one.
  for (const url of ['', phone.launchLink]) phone.open({ url });
  expect(handler.mock.calls).toEqual([[phone.launchLink]]);
});
