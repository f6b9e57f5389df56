/*
 * Makes simple pages from a route name, with the name as their text and a title in the bar.
 */
import { BaseController, BasePage, type PageComponent } from '@atrio/toolkit';
import { NavBar } from '@atrio/widgets';
import { routeClassMap } from '../../ui/route_map';
import type { RoutePageName } from '../../ui/route_page_name';
import css from './placeholder_page.module.css';

/**
 * Kept by name, so that a second call gives the very same component; React would mount a new one
 * afresh.
 */
const made = new Map<string, PageComponent>();

/** Stands for a page that isn't built yet, and says which. */
export function placeholderPage(name: string): PageComponent {
  // A name that the map lacks serves as its own title.
  const title = routeClassMap[name as RoutePageName] ?? name;
  const page =
    made.get(name) ??
    BasePage({
      name,
      binding: () => new BaseController(),
      appBar: () => <NavBar title={title} />,
      body: () => <p className={css.name}>{name}</p>,
    });
  made.set(name, page);
  return page;
}
