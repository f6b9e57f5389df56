import { layers, type Route } from '@atrio/toolkit';
import { currentTab, tabPages } from '../ui/current_tab';
import type { RoutePageName } from '../ui/page_records';

/** The open pages, the one in front first. Dialogs and sheets belong to the page below them. */
export const openPages = (): Route[] => layers.open.filter(({ kind }) => kind === 'page').reverse();

/** A page's name; for the tab frame that of its selected tab. */
export const placeOf = (page?: Route) =>
  (page?.name === 'TabPage' ? tabPages[currentTab.index] : page?.name) as RoutePageName | undefined;
