/*
 * Checks the console's logic without drawing it: what the manager keeps and announces, what the
 * controller lets through, how the height steps, and how colour codes become spans. The manager is
 * one shared object, so it is cleared before each test. Time moves only when a test advances the
 * driven clock, which makes the number of redraws predictable.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import type { Level } from '@atrio/log_wrapper';
import { autorun, configure } from 'mobx';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { parseAnsi } from './ansi_parser';
import { ConsoleController } from './console_controller';
import { consoleManager } from './console_manager';

configure({ enforceActions: 'never' });
/**
 * Months count from zero, so this is 7 March, which the time filter below looks for.
 */
const time = driveClock(new Date(2024, 2, 7, 9, 5, 7));
let count = 0;
const log = (level: Level, text: string) => consoleManager.addLog({ id: count++, level, text });
const texts = ({ entries }: ConsoleController) => entries.map(({ text }) => text);

beforeAll(() => SpManager.init());
// Clearing leaves one record, "Welcome!", at level trace; the counts below include it or filter it
// out.
beforeEach(() => consoleManager.clearLog());

describe('the log', () => {
  it('keeps the newest 1,000 records without network dumps, and tells of them a few times a second', async () => {
    let draws = 0;
    let messages = 0;
    consoleManager.listen(() => messages++);
    const end = autorun(() => {
      draws++;
      consoleManager.logs;
    });
    // The loop spans about 1,001 milliseconds. With a pause of 200 that makes some five notices,
    // and the autorun's first run comes on top, hence fewer than eight draws.
    for (let i = 0; i < 1001; i++) {
      log('info', `record ${i}`);
      log('fatal', 'a dump');
      await time.advance(1);
    }
    end();
    expect(draws).toBeLessThan(8);
    // The listener hears of each kept record at once, without the pause; dumps return before they
    // reach it.
    expect(messages).toBe(1001);
    const { logs } = consoleManager;
    // With the welcome record 1,002 came in, so that one and record 0 have been pushed out.
    expect([logs.length, logs[0].text, logs.at(-1)?.text]).toEqual([1000, 'record 1', 'record 1000']);
  });

  it('counts what is printed for the browser’s own console, once, and leaves it there', () => {
    // The spy has to be there before the first redirect, which takes hold of console.debug as it
    // finds it. The second redirect must do nothing, or one print would count twice.
    const print = vi.spyOn(console, 'debug').mockReturnValue();
    let messages = 0;
    consoleManager.listen(() => messages++);
    consoleManager.redirectDebugPrint();
    consoleManager.redirectDebugPrint();
    console.debug('from a library');
    expect([messages, consoleManager.logs.length]).toEqual([1, 1]);
    expect(print).toHaveBeenCalledWith('from a library');
  });

  it('has one filter for those there are and those that come', async () => {
    const controller = new ConsoleController();
    controller.level = 'warning';
    const shown: string[][] = [];
    const end = autorun(() => shown.push(texts(controller)));
    log('error', '\u001b[38;5;196mNo Network\u001b[0m');
    log('debug', 'no network yet');
    log('warning', 'slow');
    // New records show only after the pause; a changed filter, as below, shows at once.
    await time.advance(200);
    expect(shown.at(-1)).toHaveLength(2);
    controller.onFilter('no net');
    expect(shown.at(-1)).toHaveLength(1);
    // This doesn't compile as a pattern, so "no net" still holds.
    controller.onFilter('no net('); // half written
    expect(shown.at(-1)).toHaveLength(1);
    // Colour codes are taken out before the text is searched, so their digits find nothing.
    controller.onFilter('38;5');
    expect(shown.at(-1)).toEqual([]);
    // Time and text are tested apart, so ^ can match the start of the time.
    controller.onFilter('^2024-03-07 09:05');
    expect(shown.at(-1)).toHaveLength(2);
    end();
  });
});

it('grows by steps, then starts over, and remembers its height', () => {
  const controller = new ConsoleController();
  const heights = Array.from({ length: 6 }, () => {
    controller.changeHeight(800);
    return controller.height;
  });
  // The limit is 80% of 800, thus 640. From 620 the next step would be 720, so it falls back to
  // 120.
  expect(heights).toEqual([220, 320, 420, 520, 620, 120]);
  controller.changeHeight(800);
  expect(new ConsoleController().height).toBe(220);
});

describe('colours', () => {
  const blue = '#4fc3f7';
  // Unknown codes change nothing, a colour outside the known palette counts as none, and a
  // sequence cut off at the end is dropped. The spans may carry colours that are undefined;
  // toEqual treats those as absent.
  it.each([
    ['\u001b[38;5;12mblue\u001b[0m plain', [{ text: 'blue', foreground: blue }, { text: ' plain' }]],
    ['a line without codes', [{ text: 'a line without codes' }]],
    ['\u001b[38;5;12ma\u001b[39mb', [{ text: 'a', foreground: blue }, { text: 'b' }]],
    ['\u001b[48;5;196ma\u001b[49mb', [{ text: 'a', background: '#e57373' }, { text: 'b' }]],
    [
      '\u001b[38;5;12ma\u001b[31mb\u001b[38m',
      [
        { text: 'a', foreground: blue },
        { text: 'b', foreground: blue },
      ],
    ],
    ['\u001b[38;5;99munknown', [{ text: 'unknown' }]],
    ['a\u001bZ\u001b[2K', [{ text: 'a\u001bZ\u001b[2K' }]],
    ['cut off\u001b[38;5', [{ text: 'cut off' }]],
  ])('%j', (text, spans) => expect(parseAnsi(text)).toEqual(spans));
});
