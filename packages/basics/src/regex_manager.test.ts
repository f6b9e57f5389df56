/*
 * Checks each form with texts that it must accept and others that it must refuse.
 */
import { expect, test } from 'vitest';
import { RegexManager } from './regex_manager';

// The address ending in a line break is refused because `$` without the `m` flag matches only at
// the very end.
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
  // Comparing the wrongly judged texts with an empty list makes a failure name them.
  expect(accepted.filter((text) => !RegexManager[name](text))).toEqual([]);
  expect(refused.filter((text) => RegexManager[name](text))).toEqual([]);
});
