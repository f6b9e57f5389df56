import type { PageComponent } from '@atrio/toolkit';
import { fetchCode } from '../network';
import { beginHomeFeed } from '../pages/home/home_feed';
import { HomePage } from '../pages/home/home_page';
import { TabPage } from '../pages/tab/tab_page';
import type { RoutePageName } from '../ui/route_page_name';

/** Most starts lead to these. The way to all others is fetched with the first of them. */
const startPages: Partial<Record<string, () => Promise<PageComponent>>> = {
  TabPage: async () => TabPage,
  HomePage: () => beginHomeFeed().then(() => HomePage),
};

/** Pages that navigation and statistics take for one: two show a picture, two the browsing history. */
export const routeNames = {
  PictureViewerPage: 'PictureDetailPage',
  HistoryPickerPage: 'HistoryPage',
} as const;

/** Fails for the testers' pages where the build has none. */
export function loadPage(name: string): Promise<PageComponent> {
  return fetchCode(name, async () => {
    const load = startPages[name] ?? (await import('./pages')).pages[name as RoutePageName];
    if (!load) throw new Error(`There is no ${name}`);
    return load();
  });
}
