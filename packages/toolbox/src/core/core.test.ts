/*
 * Checks the toolbox's core without drawing it: what taps and the back key bring up, the order of
 * the menu, the counting of messages, and where the floating button stands. Most tests make their
 * own controller or manager. Counting needs the shared plugin manager, because that is the one a
 * content controller resets.
 */
import { SpManager } from '@atrio/cache';
import { beforeAll, describe, expect, it } from 'vitest';
import { ContentController } from './content_controller';
import { dropDot, readDotPosition } from './dot_position';
import type { Pluggable } from './pluggable';
import { PluginManager, pluginManager } from './plugin_manager';

beforeAll(() => SpManager.init());

/**
 * A tool that stays open unless a test says otherwise.
 */
const plugin = (name: string, more: Partial<Pluggable> = {}): Pluggable => ({
  name,
  displayName: name,
  icon: () => null,
  keepState: true,
  panel: async () => () => null,
  ...more,
});

describe('the floating button', () => {
  /** What is on the screen after each tap. */
  const taps = (content: ContentController, times: number) =>
    Array.from({ length: times }, () => {
      content.onTap();
      return content.currentPanel;
    });

  it('shows and hides the menu', () => {
    expect(taps(new ContentController(), 3)).toEqual(['menu', undefined, 'menu']);
  });

  it('hides and shows a tool that stays open, from the second tap on', () => {
    const content = new ContentController();
    const log = plugin('log');
    content.onMenuTap(log);
    // Opening from the menu leaves the button's own flag at false. The first tap turns it to true
    // and shows the tool that is already there; only the second hides it.
    expect(taps(content, 3)).toEqual([log, undefined, log]);
    content.closeCurrentPlugin();
    expect(content.selectedPlugin).toBeUndefined();
    expect(content.currentPanel).toBe('menu');
  });

  it('closes any other tool at once', () => {
    const content = new ContentController();
    content.onMenuTap(plugin('picker', { keepState: false }));
    // The first tap closes the tool and returns before the flag is flipped, so the next one turns
    // it to true and brings the menu.
    expect(taps(content, 2)).toEqual([undefined, 'menu']);
    expect(content.selectedPlugin).toBeUndefined();
  });
});

it('the back key closes parts of a panel, the panel, then the menu, and is the app’s after that', () => {
  const content = new ContentController();
  content.onMenuTap(plugin('log'));
  // Going back calls a part but doesn't take it off the list; the part does that itself with the
  // function it was given. That function is assigned by the time the key is pressed.
  const endPart = content.closeOnBack(() => endPart());
  // Step by step: the part goes and the panel stays, the panel gives way to the menu, the menu
  // closes, and then nothing is left, so the answer is false.
  const shown = Array.from({ length: 4 }, () => [content.back(), content.currentPanel && 'something']);
  expect(shown).toEqual([
    [true, 'something'],
    [true, 'something'],
    [true, undefined],
    [false, undefined],
  ]);
});

it('the menu keeps its order, without tools that are gone and with new ones last', () => {
  const names = (manager: PluginManager) => manager.inMenuOrder.map(({ name }) => name);
  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map((name) => plugin(name));
  const before = new PluginManager();
  before.registerAll([a, b, c]);
  expect(names(before)).toEqual(['a', 'b', 'c']);
  before.storePlugins([c, b, a]);

  // A second manager stands for the next start. It finds the order c, b, a; b isn't registered any
  // more, and d, which has no stored place, goes last.
  const after = new PluginManager();
  after.registerAll([a, d, c]);
  expect(names(after)).toEqual(['c', 'a', 'd']);
});

it('a tool’s messages are counted while it is closed', () => {
  // Replaced on registration by the callback that counts.
  let tell = () => {};
  const log = plugin('log', {
    listen: (onMessage) => {
      tell = onMessage;
    },
  });
  pluginManager.registerAll([log]);
  for (let i = 0; i < 3; i++) tell();
  expect(pluginManager.count(log)).toBe(3);
  pluginManager.resetCounter(log);
  expect(pluginManager.count(log)).toBe(0);

  const content = new ContentController();
  content.onMenuTap(log);
  // Comes while the tool is open; closing resets the count, as the message has been seen.
  tell();
  content.closeCurrentPlugin();
  expect(pluginManager.count(log)).toBe(0);
});

describe('the place of the floating button', () => {
  const screen = { width: 400, height: 800 };
  // The button is 55 wide and first stands 40 from the edges: 400 - 55 - 40 = 305 and 800 - 55 -
  // 40 = 705.
  const first = { x: 305, y: 705 };

  // The last places that fit are 345 and 745, so 346 and 746 fall back. An empty or unreadable
  // part becomes NaN, which fails the comparison; a negative number passes.
  it.each([
    ['', first],
    ['10.0,612.5', { x: 10, y: 612.5 }],
    ['-4,20', { x: -4, y: 20 }],
    ['346,20', first],
    ['10,746', first],
    ['10,20,30', first],
    ['10,', first],
    ['left,20', first],
  ])('stored as "%s"', (stored, place) => expect(readDotPosition(stored, screen)).toEqual(place));

  // The button's middle decides the side: 172 + 27.5 is just under 200 and goes left to 10, 173
  // goes right to 335. Vertically only a place off the screen is changed, to 10 from the edge it
  // crossed.
  it.each([
    [
      { x: 172, y: 300 },
      { x: 10, y: 300 },
    ],
    [
      { x: 173, y: 300 },
      { x: 335, y: 300 },
    ],
    [
      { x: 0, y: -1 },
      { x: 10, y: 10 },
    ],
    [
      { x: 0, y: 746 },
      { x: 10, y: 735 },
    ],
  ])('let go at %o', (from, to) => expect(dropDot(from, screen)).toEqual(to));
});
