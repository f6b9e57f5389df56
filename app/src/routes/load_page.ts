import type { PageComponent, PageName, TabName } from '@atrio/toolkit';
import { fetchCode } from '../network';
import { beginHomeFeed } from '../pages/home/home_feed';
import { HomePage } from '../pages/home/home_page';
import { TabPage } from '../pages/tab/tab_page';

/** Most starts lead to these. The way to all others is fetched with the first of them. */
const startPages = {
  TabPage: async () => TabPage,
  HomePage: () => beginHomeFeed().then(() => HomePage),
};

type StartPage = keyof typeof startPages;
type TesterPage = 'EnvPage' | 'EnvSavePage' | 'TestEntryPage' | 'TestVideoPlayPage';
type LoadPage = () => Promise<PageComponent>;

/** The way to each page that has a record and isn't here; the testers' are in some builds only. */
export type PagePlaces = Record<Exclude<PageName | TabName, StartPage | TesterPage>, LoadPage> &
  Partial<Record<TesterPage, LoadPage>>;

/** Fails for the testers' pages where the build has none. */
export function loadPage(name: string): Promise<PageComponent> {
  return fetchCode(name, async () => {
    const places: Partial<Record<string, LoadPage>> =
      name in startPages ? startPages : (await import('./pages')).pages;
    const load = places[name];
    if (!load) throw new Error(`There is no ${name}`);
    return load();
  });
}
