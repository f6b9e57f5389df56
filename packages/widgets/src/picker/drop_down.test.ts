/*
 * Checks the rules of ticking in a menu and of judging a typed range, without rendering anything.
 * The menu tests go through a helper that taps items by their text and reads back what is ticked.
 * The range tests type into a fresh filter as a user would, as strings, and compare its error and
 * the resulting range.
 */
import { describe, expect, it, vi } from 'vitest';
import { DropDownChoices, type DropDownItem } from './drop_down_choices';
import { RangeFilter } from './range_filter';

const items = (texts: string): DropDownItem[] => texts.split(' ').map((text) => ({ text }));

/**
 * Builds a menu from a record whose keys name the groups; their order in the record is the order
 * of the menu.
 */
function start(max: number, groups: Record<string, DropDownItem[]>) {
  const onLimitExceeded = vi.fn();
  const choices = new DropDownChoices({ max, onLimitExceeded });
  choices.setGroups(Object.entries(groups).map(([text, of]) => ({ text, items: of })));
  // Looks through all groups and takes the first match, so texts must differ across the menu. That
  // is why the two group items are called 北部不限 and 南部不限.
  const tap = (...texts: string[]) => {
    for (const text of texts) choices.tap(choices.items.find((item) => item.text === text)!);
  };
  // Gives the menu's order, not that of the taps.
  const ticked = () => choices.items.filter((item) => choices.isTicked(item)).map(({ text }) => text);
  return { choices, tap, ticked, onLimitExceeded };
}

describe('the choices of a filter menu', () => {
  const styles = { '': [{ text: '不限', standsAlone: 'menu' } as const, ...items('現代 北歐 日式')] };
  const regions = {
    全台灣: [{ text: '全部', standsAlone: 'menu' } as const],
    北部: [{ text: '北部不限', standsAlone: 'group' } as const, ...items('台北 基隆')],
    南部: [{ text: '南部不限', standsAlone: 'group' } as const, ...items('台南 高雄')],
  };

  // In the group case, 台北, 台南 and 基隆 are ticked first. 北部不限 then removes 台北 and 基隆, its rivals in
  // the same group, and leaves 台南, so the menu's order yields 北部不限, 台南.
  it.each([
    ['toggle', 2, styles, ['現代', '北歐', '現代'], ['北歐']],
    ['stop at the limit', 2, styles, ['現代', '北歐', '日式'], ['現代', '北歐']],
    ['replace each other when one is allowed', 1, styles, ['現代', '北歐', '北歐'], ['北歐']],
    ['give way to 不限, which stays', 2, styles, ['現代', '北歐', '不限', '不限'], ['不限']],
    ['drive out 不限', 2, styles, ['不限', '日式'], ['日式']],
    ['give way within their group', 9, regions, ['台北', '台南', '基隆', '北部不限'], ['北部不限', '台南']],
    ['give way to 全部 in every group', 9, regions, ['北部不限', '台南', '全部'], ['全部']],
  ])('%s', (_, max, groups, taps, expected) => {
    const { tap, ticked } = start(max, groups);
    tap(...taps);
    expect(ticked()).toEqual(expected);
  });

  it('tell when one more would exceed the limit', () => {
    const { tap, onLimitExceeded } = start(2, styles);
    tap('現代', '北歐');
    expect(onLimitExceeded).not.toHaveBeenCalled();
    tap('日式');
    expect(onLimitExceeded).toHaveBeenCalledOnce();
  });

  it('are those of the last confirm when the menu opens again', () => {
    const { choices, tap, ticked } = start(9, regions);
    choices.openGroup = 1;
    tap('基隆', '台北');
    expect(choices.confirm().map(({ text }) => text)).toEqual(['台北', '基隆']);
    // These changes are not confirmed: 高雄 is added and 台北 dropped, then `restore` has to undo
    // both, along with the open group.
    choices.openGroup = 2;
    tap('高雄', '台北');
    choices.restore();
    expect(ticked()).toEqual(['台北', '基隆']);
    expect(choices.openGroup).toBe(1);
  });
});

describe('a range filter', () => {
  const begin = () =>
    new RangeFilter({
      ...{ min: 10, max: 500, digits: 3, tooltipText: String, minHint: '', maxHint: '' },
      ...{ minError: 'wrong minimum', maxError: 'wrong maximum' },
    });

  // An entry that fails leaves its bound in force: 5 is below 10, so the range still starts at 10.
  // With 80 and then 20, the start stays 80 and the end falls back to 500.
  it.each([
    ['a range', '20', '80', undefined, { start: 20, end: 80 }],
    ['the whole range', '10', '500', undefined, { start: 10, end: 500 }],
    ['a minimum alone', '20', undefined, undefined, { start: 20, end: 500 }],
    ['a minimum below the bounds', '5', undefined, 'wrong minimum', { start: 10, end: 500 }],
    ['a maximum above the bounds', undefined, '999', 'wrong maximum', { start: 10, end: 500 }],
    ['a maximum that leaves no range', undefined, '10', 'wrong maximum', { start: 10, end: 500 }],
    ['ends in the wrong order', '80', '20', 'wrong minimum', { start: 80, end: 500 }],
    ['a field emptied again', '', undefined, undefined, { start: 10, end: 500 }],
  ])('judges %s', (_, min, max, error, range) => {
    const filter = begin();
    // `undefined` leaves a field untouched, while an empty string stands for one that was cleared.
    if (min !== undefined) filter.typeMin(min);
    if (max !== undefined) filter.typeMax(max);
    expect(filter.error).toBe(error);
    expect(filter.range).toEqual(range);
  });

  it('forgets a wrong entry when the other field, the slider, a preset or the reset settles it', () => {
    const filter = begin();
    const [preset] = (filter.presets = items('20-30坪'));
    const settle = [
      () => filter.typeMax('300'),
      () => filter.slide({ start: 30, end: 60 }),
      () => filter.choose(preset),
      () => filter.reset(),
    ];
    // Each round first makes the entries contradict each other, 100 against 50, so that every way
    // of settling has an error to clear.
    for (const by of settle) {
      filter.typeMin('100');
      filter.typeMax('50');
      expect(filter.error).toBeDefined();
      by();
      expect(filter.error).toBeUndefined();
    }
  });

  it('keeps a preset or a typed range, never both', () => {
    const filter = begin();
    filter.choose({ text: '20-30坪' });
    filter.typeMin('20');
    // The untouched maximum is filled in with its bound, as text.
    expect(filter.typedRange).toEqual(['20', '500']);
    expect(filter.option).toBeUndefined();
    filter.choose({ text: '20-30坪' });
    expect(filter.typedRange).toBeUndefined();
  });
});
