/*
 * Checks how a text is cut at the phone numbers in it.
 */
import { expect, test } from 'vitest';
import { ContentMatch } from '../../models/comment_model';
import { cutAtPhones } from './contact_match';

const mobile = '0912345678';
const tel = '0223456789';

// In the overlapping case the whole number covers 2 to 12, its first nine digits 2 to 11 and its
// tail 4 to 12; only the first, longest one is kept.
test.each([
  ['間隔', `請打${mobile}或${tel}`, [mobile], [tel], ['請打', `[${mobile}]`, '或', `[${tel}]`, '']],
  [
    '三次',
    `${mobile}、${mobile}、${mobile}`,
    [mobile],
    [],
    ['', `[${mobile}]`, '、', `[${mobile}]`, '、', `[${mobile}]`, ''],
  ],
  ['兩邊都有', `a${mobile}`, [mobile], [mobile], ['a', `[${mobile}]`, '']],
  ['相連', `${mobile}${tel}。`, [mobile], [tel], ['', `[${mobile}]`, `${tel}。`]],
  ['重疊', `請打${mobile}。`, [mobile], [mobile.slice(2), mobile.slice(0, 9)], ['請打', `[${mobile}]`, '。']],
  ['空的號碼', 'a', [''], ['', '09'], ['a']],
])('numbers in a text: %s', (_, content, mobiles, tels, parts) => {
  // Brackets mark the phone parts, so plain strings show text and kind together.
  const cut = cutAtPhones(content, new ContentMatch({ mobiles, tels }));
  expect(cut.map(({ text, isPhone }) => (isPhone ? `[${text}]` : text))).toEqual(parts);
});
