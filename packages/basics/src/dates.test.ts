/*
 * Checks how dates are printed in a pattern, and how `timeTransform` chooses between milliseconds
 * and a written date, with '' where neither can be used.
 */
import { expect, test } from 'vitest';
import { DateManager, formatDate } from './dates';

/**
 * Built from local parts, as `formatDate` prints local time.
 */
const date = new Date(2024, 2, 7, 9, 5, 3, 7);

test.each([
  ['yyyy-MM-dd HH:mm:ss.SSS', '2024-03-07 09:05:03.007'],
  ['yyyyMMddHH', '2024030709'],
  ['yyyy年M月d日', '2024年3月7日'],
])('%s', (pattern, text) => expect(formatDate(date, pattern)).toBe(text));

test.each([
  ['local day', { dateStr: '2024-03-07' }, '2024-03-07 00:00'],
  ['local time', { dateStr: '2024-03-07 09:05:03' }, '2024-03-07 09:05'],
  ['milliseconds win', { dateStr: '2020-01-01', milliseconds: date.getTime() }, '2024-03-07 09:05'],
  ['nothing given', {}, ''],
  ['no date', { dateStr: '昨天' }, ''],
])('timeTransform: %s', (_, given, text) => {
  expect(DateManager.timeTransform('yyyy-MM-dd HH:mm', given)).toBe(text);
});

test('a text with a zone means that moment', () => {
  const text = DateManager.timeTransform('yyyy-MM-dd HH:mm', { dateStr: '2024-03-07T09:05:03+08:00' });
  // The text's 09:05 lies eight hours ahead of UTC, hence hour 1 here.
  expect(text).toBe(formatDate(new Date(Date.UTC(2024, 2, 7, 1, 5)), 'yyyy-MM-dd HH:mm'));
});
