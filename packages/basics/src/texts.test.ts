/*
 * Checks the helpers that clean, read and format what people type: amounts, phone numbers, counts
 * and masked numbers. The tables pair raw texts, full-width digits among them, with the exact
 * result.
 */
import { expect, test } from 'vitest';
import {
  contactOf,
  decimalNumber,
  digitsOnly,
  numberFormat,
  phoneDigits,
  safe,
  thousandsSeparator,
  toInt,
  wholeNumber,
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

// Reading stops at the first number: 1,030.5.1 gives 1030 or 1030.5. In ".5" the 5 follows a
// point, so there is no whole number.
test.each([
  ['約28.5坪', '28', '28.5'],
  ['２８．５', '28', '28.5'],
  ['28。', '28', '28.'],
  ['-1,030.5.1 萬', '1030', '1030.5'],
  ['１，２００', '1200', '1200'],
  ['28~30', '28', '28'],
  ['.5', '', '.5'],
  ['坪', '', ''],
])('%s is an amount of %s, or of %s', (text, whole, decimal) => {
  expect([wholeNumber(text), decimalNumber(text)]).toEqual([whole, decimal]);
});

test('texts keep, hide and group their digits', () => {
  expect(digitsOnly('１２３ 456')).toBe('123456');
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
  // Ten characters keep the first four and the last two; seven are too few to hide any.
  expect([safe('0912345678'), safe('1234567')]).toEqual(['0912****78', '1234567']);
});
