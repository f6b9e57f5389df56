/*
 * Checks which page a work opens on, by running the real route manager and reading its stack,
 * while a spy on `loadData` decides what the platform's settings say. The route stack is shared by
 * all tests, so each begins by going back to the root. The later tests cover the waiting: for
 * settings, and for a sign-in.
 */
import { routeManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { AppJumpModel } from '../models/app_jump_model';
import { ServerConfigData, serverConfigManager } from '../platform_settings/server_config';
import { loginManager } from '../user/login_manager';
import { appJump } from './app_jump_manager';
import { WorksBrowserManager } from './works_browser_manager';

const loadData = vi.spyOn(serverConfigManager, 'loadData');
const settings = (work_show_mode: string) => new ServerConfigData({ work_show_mode });

routeManager.init({ loadPage: async () => () => null, options: [], rootPageName: 'TabPage' });
void routeManager.pushPage('TabPage');
beforeEach(() => routeManager.pop('TabPage'));
/**
 * Leaves out the root, so an empty list means that nothing has opened above the tabs.
 */
const opened = () => routeManager.routes.slice(1).map(({ name }) => name);

const fromList = { imageId: '5', isMulti: true, listViewIndex: 12, requestParams: { filter_kind: '1' } };

// In "switch" mode `imageId` isn't handed on and the picture index falls back to 0; `isMulti` then
// picks the browser with neighbours.
it.each([
  ['detail', { worksId: '7', imageId: '5', worksMulti: true, worksListViewIndex: 12 }, 'WorksDetailPage'],
  ['switch', { worksId: '7', worksListViewIndex: 12, worksPageViewIndex: 0 }, 'WorksBrowserMultiPage'],
])('opens works as the platform wants: %s', async (mode, args, page) => {
  loadData.mockResolvedValue(settings(mode));
  await WorksBrowserManager.redirect('7', fromList);
  expect(opened()).toEqual([page]);
  expect(routeManager.currentRoute?.arguments).toMatchObject({
    ...args,
    worksRequestParams: { filter_kind: '1' },
  });
});

it('opens one work full screen when there is no list around it', async () => {
  loadData.mockResolvedValue(settings('switch'));
  appJump(AppJumpModel.to(201, { page_id: '7', strategy_name: 's' }));
  // The page is pushed only after the settings were awaited, so the check is repeated until it
  // holds.
  await vi.waitFor(() => expect(opened()).toEqual(['WorksBrowserSinglePage']));
  expect(routeManager.currentRoute?.arguments).toMatchObject({ worksId: '7', strategyName: 's' });
});

it('waits a second for settings that do not come, and opens once however often one taps', async () => {
  vi.useFakeTimers();
  // A promise that never settles leaves the race to the timer; without settings the mode isn't
  // "switch", hence the detail page.
  loadData.mockReturnValue(new Promise(() => {}));
  void WorksBrowserManager.redirect('7');
  void WorksBrowserManager.redirect('7');
  await vi.advanceTimersByTimeAsync(999);
  expect(opened()).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  vi.useRealTimers();
  expect(opened()).toEqual(['WorksDetailPage']);
});

it('waits for a sign-in that opens meanwhile, also in the place of an older one, and beneath the terms', async () => {
  loadData.mockResolvedValue(settings('detail'));
  void loginManager.openLoginPage();
  void routeManager.pushPage('GuessPage');
  const opening = WorksBrowserManager.redirect('7');
  void loginManager.openLoginPage();
  void routeManager.pushPage('WebViewPage', { webViewUrl: 'terms' });
  // Lets the settings arrive, so that only the sign-in still holds the work back.
  await new Promise((resolve) => setTimeout(resolve));
  expect(opened()).toEqual(['GuessPage', 'LoginPage', 'WebViewPage']);
  // Closes the login page along with the others, which lets `redirect` go on.
  routeManager.pop('TabPage');
  await opening;
  expect(opened()).toEqual(['WorksDetailPage']);
});
