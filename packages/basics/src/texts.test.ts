import { expect, test } from 'vitest';
import {
  contactOf,
  decimalsOnly,
  digitsOnly,
  numberFormat,
  phoneDigits,
  safe,
  thousandsSeparator,
  toInt,
} from './texts';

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
  expect(['-1,030.5 坪', '３０．５.1'].map(decimalsOnly)).toEqual(['1030.5', '30.51']);
  for (const number of ['0912-345-678', '+886 912 345 678', '886 0912345678', '00886912345678']) {
    expect([phoneDigits, contactOf].map((read) => read(number))).toEqual(['0912345678', '0912345678']);
  }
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
