/*
 * Runs a fresh `RouteManager` through pushes, replacements, pops and the back key, and checks
 * which pages remain and what the route options are told. `start` opens the given pages in order,
 * the last on top, and then empties the recorder, so `told` holds only what the test itself
 * causes. `TabPage` is the root page throughout, which a named pop doesn't close.
 */
import { describe, expect, it } from 'vitest';
import { BaseRouteOption, type Route, RouteManager } from './route_manager';

/**
 * Writes each report down as "what, route, other route", so that one comparison covers both the
 * order and the pairing. The other route is the one covered, uncovered or replaced, and reads
 * "undefined" where there is none.
 */
class Recorder extends BaseRouteOption {
  readonly told: string[] = [];
  override didPush = (route: Route, previous?: Route) => this.note('push', route, previous);
  override didPop = (route: Route, previous?: Route) => this.note('pop', route, previous);
  override didReplace = (route: Route, old?: Route) => this.note('replace', route, old);

  private note(what: string, route: Route, other?: Route) {
    this.told.push(`${what} ${route.name} ${other?.name}`);
  }
}

function start(...pages: Parameters<RouteManager['pushPage']>[0][]) {
  const manager = new RouteManager();
  const recorder = new Recorder();
  const loadPage = async () => () => null;
  manager.init({ loadPage, options: [recorder], rootPageName: 'TabPage' });
  // Not awaited, since the promise of a push settles only when that page closes.
  for (const page of pages) void manager.pushPage(page, {});
  recorder.told.length = 0;
  const names = () => manager.routes.map(({ name }) => name);
  return { manager, recorder, names };
}

describe('the route manager', () => {
  it('knows what lies where', () => {
    const { manager } = start('TabPage', 'SearchPage', 'ArticleDetailPage');
    expect(manager.currentRoute?.name).toBe('ArticleDetailPage');
    expect(manager.previousRoute?.name).toBe('SearchPage');
    expect(start('TabPage').manager.previousRoute).toBeUndefined();
  });

  it('replaces the top page, which is reported as a replacement only', async () => {
    const { manager, recorder, names } = start('TabPage', 'SearchPage');
    // Taken before the push, because `currentRoute` is the new page afterwards.
    const closed = manager.currentRoute!.closed;
    // Without an `opener` the page on top is the one replaced, here `SearchPage`.
    void manager.pushPage('ArticleDetailPage', { articleID: '7' }, { isReplace: true });
    expect(names()).toEqual(['TabPage', 'ArticleDetailPage']);
    expect(recorder.told).toEqual(['replace ArticleDetailPage SearchPage']);
    expect(await closed).toBeUndefined();
  });

  // Each row holds the pages opened and those left after `pop('SearchPage')`. The search goes from
  // the top down and stops at the named page or the root page, whichever comes first. In the last
  // row neither is open, so the lowest page, `GuidePage`, is kept.
  it.each([
    ['down to the named page', ['TabPage', 'SearchPage', 'ThemeListPage'], ['TabPage', 'SearchPage']],
    ['none when that page is on top', ['TabPage', 'SearchPage'], ['TabPage', 'SearchPage']],
    ['no further than the root page', ['TabPage', 'ThemeListPage', 'GuessPage'], ['TabPage']],
    ['but the first one', ['GuidePage', 'ThemeListPage'], ['GuidePage']],
  ] as const)('closes the pages above: %s', (_, pages, left) => {
    const { manager, names } = start(...pages);
    manager.pop('SearchPage');
    expect(names()).toEqual(left);
  });

  it('reports each page of a named pop, top first, and hands a result to who opened the page', async () => {
    const { manager, recorder } = start('TabPage', 'SearchPage', 'ArticleDetailPage');
    manager.pop('TabPage');
    expect(recorder.told).toEqual(['pop ArticleDetailPage SearchPage', 'pop SearchPage TabPage']);

    const result = manager.pushPage('LoginPage');
    manager.currentRoute?.close(true);
    expect(await result).toBe(true);
  });

  it('replaces the page that asks for it, also under another one, and only as long as it is there', () => {
    const { manager, names } = start('WelcomePage');
    const welcome = manager.layers.top;
    void manager.pushPage('LoginPage');
    // The first round puts `TabPage` in the place of `WelcomePage`, below `LoginPage`. In the
    // second the opener is no longer open, so the push returns at once and opens nothing;
    // otherwise `TabPage` would be there twice.
    for (let i = 0; i < 2; i++) void manager.pushPage('TabPage', {}, { isReplace: true, opener: welcome });
    expect(names()).toEqual(['TabPage', 'LoginPage']);
  });

  it('closes the layer that is meant, not the one on top', async () => {
    const { manager, names } = start('TabPage');
    const dialog = manager.layers.show(() => null, { kind: 'dialog' });
    void manager.pushPage('LoginPage');
    dialog.close('done');
    // A second close changes neither the stack nor the result, which stays "done".
    dialog.close('twice');
    expect(names()).toEqual(['TabPage', 'LoginPage']);
    expect(await dialog.closed).toBe('done');
  });

  it('asks a guard before the back key closes a page', async () => {
    const { manager, names } = start('TabPage', 'ConsultPage');
    let mayLeave = false;
    // One guard that refuses is enough to keep the page, although the other one agrees.
    manager.layers.top!.guards.push(
      () => mayLeave,
      () => true,
    );
    await manager.layers.back();
    expect(names()).toHaveLength(2);
    mayLeave = true;
    await manager.layers.back();
    expect(names()).toEqual(['TabPage']);
    // Only the root page is left, so there is nothing to go back to and the answer is false.
    expect(await manager.layers.back()).toBe(false);
  });
});
