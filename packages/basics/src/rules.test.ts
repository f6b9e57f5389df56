/*
 * Checks the package through its index: number and phone texts, patterns, colours, picture ratios,
 * tag fitting and debouncing. Most cases are tables of input and expected output, chosen at the
 * borders where a rule changes. Two tests swap shared state, the random source and the clock, so
 * that their results can be repeated; a hook puts both back.
 */
import { afterEach, describe, expect, test } from 'vitest';
import {
  CM,
  clock,
  contactOf,
  decimalsOnly,
  digitsOnly,
  driveClock,
  FunctionProxy,
  hex,
  hexStr,
  imageAspectRatio,
  numberFormat,
  phoneDigits,
  RegexManager,
  random,
  renderTagsCountWithMaxLines,
  rgb,
  safe,
  thousandsSeparator,
  toInt,
} from './index';

// Both are shared by the whole module, so a fixed source or a driven clock would otherwise leak
// into the next test.
afterEach(() => {
  clock.use();
  random.source = Math.random;
});

// Rounding comes after the range is chosen: 99,999 is still in the range with one decimal, and
// 9.9999 becomes 10.0w, while 100,001 has none and becomes 10w.
test.each([
  [999, '999'],
  [1000, '1,000'],
  [10_000, '10,000'],
  [10_001, '1.0w'],
  [12_345, '1.2w'],
  [99_999, '10.0w'],
  [100_001, '10w'],
])('numberFormat(%i)', (count, text) => expect(numberFormat(count)).toBe(text));

test('texts keep, hide and group their digits', () => {
  expect(digitsOnly('約３０ 坪')).toBe('30');
  // Sign, comma and unit go; of two points the first stays, and the digits behind the second close
  // up.
  expect(['-1,030.5 坪', '３０．５.1'].map(decimalsOnly)).toEqual(['1030.5', '30.51']);
  // The country's code gives way to a single 0, whether or not the number after it already had
  // one.
  for (const number of ['0912-345-678', '+886 912 345 678', '886 0912345678', '00886912345678']) {
    expect([phoneDigits, contactOf].map((read) => read(number))).toEqual(['0912345678', '0912345678']);
  }
  // Its digits alone would pass for a mobile number; the "@" is what keeps the address whole,
  // merely trimmed.
  expect(contactOf('0912345678@example.com ')).toBe('0912345678@example.com');
  expect(['1234567', '預算 12000 元', 'null', 0.5].map(thousandsSeparator)).toEqual([
    '1,234,567',
    '預算 12,000 元',
    '',
    '0',
  ]);
  expect(['12', '12a', '-3', ''].map(toInt)).toEqual([12, 0, 0, 0]);
  expect([safe('0912345678'), safe('1234567')]).toEqual(['0912****78', '1234567']);
});

test.each<[keyof typeof RegexManager, string[], string[]]>([
  ['isNumber', ['0123'], ['', '1a', '-1']],
  ['isTaiWanPhone', ['0912345678'], ['091234567', '09123456789', '0912-345678', '']],
  [
    'isEmail',
    ['mei_li@home.tw', 'mei.li@home.com.tw'],
    ['mei@home', 'mei+li@home.tw', '.mei@home.tw', 'mei@home.tw\n', ''],
  ],
  ['isChineseAndEnglishOrNumber', ['王小明2'], ['王 小明', '']],
  ['isChineseAndEnglishOrSpace', ['王 May'], ['王2', '']],
])('%s', (name, accepted, refused) => {
  // Comparing lists instead of booleans makes a failure show the very texts that were judged
  // wrongly.
  expect(accepted.filter((text) => !RegexManager[name](text))).toEqual([]);
  expect(refused.filter((text) => RegexManager[name](text))).toEqual([]);
});

// Eight digits carry the opacity in front, and it moves to the end: 804cd964 becomes #4cd96480.
// Opacities beyond 0 and 1 count as the nearest of these.
test.each([
  [rgb('255,0,0'), '#ff0000'],
  [rgb('a,b,c'), '#000000'],
  [rgb('1,2'), 'transparent'],
  [hexStr('#4cd964'), '#4cd964'],
  [hexStr('804cd964'), '#4cd96480'],
  [hexStr('green'), 'transparent'],
  [hex(0xff25c489, 1.5), '#25c489'],
  [hex(0, -1), '#00000000'],
  [CM.randomWithIndex(-1), CM.randomWithIndex(14)],
])('colour %s', (color, expected) => expect(color).toBe(expected));

test('extreme pictures get one of three friendlier ratios', () => {
  random.source = () => 0.99;
  // 0.72 and 1.2 themselves still pass unchanged; the replacements begin just outside them.
  expect([0, 1.21, 1.2, 0.72, 0.71].map(imageAspectRatio)).toEqual([1 / 1.12, 1 / 1.31, 1.2, 0.72, 1 / 1.56]);
});

describe('tags that fit', () => {
  const line = { maxWidth: 100, maxLines: 1, spacing: 10 };
  // Two tags of 45 and the gap of 10 make exactly 100. With a padding of 1 they need 46 + 10 + 46
  // = 102, so one fits.
  test.each([
    ['exactly full', [45, 45], line, 2],
    ['one too many', [45, 45, 1], line, 2],
    ['a first tag wider than the line', [300, 10], line, 1],
    ['wide tags take a line each', [300, 10, 300, 10], { ...line, maxLines: 3 }, 3],
    ['padding counts', [45, 45], { ...line, tagPadding: 1 }, 1],
    ['none', [], line, 0],
  ])('%s', (_, widths, lines, count) => expect(renderTagsCountWithMaxLines(widths, lines)).toBe(count));
});

test('a debounced target runs once, half a second after the last call', async () => {
  // The clock must be replaced before the first call, or the delay would run in real time.
  const time = driveClock();
  const runs: number[] = [];
  const proxy = new FunctionProxy(() => runs.push(clock.now()));
  // Calls come at 0, 100 and so on to 900, each before the 500 of the former are over, so one run
  // remains, at 1400.
  for (let i = 0; i < 10; i++) {
    proxy.debounce();
    await time.advance(100);
  }
  await time.advance(1000);
  expect(runs).toEqual([900 + 500]);
});
