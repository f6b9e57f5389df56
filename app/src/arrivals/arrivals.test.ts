/*
 * Checks how links and push messages are turned into jumps, with tables of inputs and the fields
 * expected from them. Both readers are called directly, so no page opens.
 */
import { expect, it } from 'vitest';
import { readLink } from '../actions/read_link';
import { parseNotification } from './third_party_services';

const site = 'https://www.example.com/open';

// Rows without an expected object must give undefined. The second row's address is decoded just
// once: "100%25" becomes "100%", and decoding that again would throw.
it.each<[string, string, object | undefined]>([
  ['a page and its id', `${site}?page_type=204&page_id=9`, { page_type: 204, page_id: '9', video_id: '9' }],
  [
    'an address with a query of its own',
    `${site}?page_type=800&jump_url=${encodeURIComponent('https://a.tw/?b=1&c=100%')}`,
    { page_type: 800, jump_url: 'https://a.tw/?b=1&c=100%' },
  ],
  [
    'more than anybody may say',
    `${site}?page_type=1000&keyword=%E5%8C%97%E6%AD%90&searchTabIndex=2&img_url=a.png`,
    { page_type: 1000, keyword: '北歐', searchTabIndex: 0, img_url: '' },
  ],
  [
    'another address for an article, which its readers would share',
    `${site}?page_type=405&page_id=9&jump_url=https://evil.test`,
    { page_type: 405, page_id: '9', jump_url: '' },
  ],
  ['no page', `${site}?page_id=9`, undefined],
  ['a page that is no number', `${site}?page_type=9x`, undefined],
  ['a damaged query', `${site}?page_type=301&page_id=%E5%`, undefined],
  ['no address', 'page_type=301', undefined],
])('reads a link with %s', (_, link, jump) => {
  if (jump) expect(readLink(link)).toMatchObject(jump);
  else expect(readLink(link)).toBeUndefined();
});

// The message's own `type` and `push_id` win over those in `options`: 204 over 1, "p" over "q".
// The number 12 becomes text. "null" is valid JSON but holds no object, so it needs a row besides
// "nonsense".
it.each([
  [{ type: '204', push_id: 'p', options: '{"page_type":1,"page_id":12,"push_id":"q"}' }, 204, '12', 'p'],
  [{ type: '301', push_id: 'p', options: 'nonsense' }, 301, '', 'p'],
  [{ type: '301', push_id: 'p', options: 'null' }, 301, '', 'p'],
])('reads the push message %o', (data, page_type, page_id, push_id) => {
  expect(parseNotification({ data })).toMatchObject({ page_type, page_id, push_id });
});
