/*
 * Fixes what is hidden as *** and what stays readable. maskSecrets works on text such as headers,
 * queries and JSON, even escaped or cut off; maskMembers walks decoded values, judges them by name
 * and passes other texts on to maskSecrets.
 */
import { expect, it } from 'vitest';
import { maskMembers } from './mask_members';
import { maskSecrets } from './mask_secrets';

it.each([
  ['authorization: Bearer ab.c-d_e\nnonce: abcde', 'authorization: ***\nnonce: abcde'],
  ['sign: 0a1b2c\ntime-stamp: 2024-03-07', 'sign: ***\ntime-stamp: 2024-03-07'],
  ['/socket?token=ab%2Bc&EIO=4', '/socket?token=***&EIO=4'],
  ['{"password":"a\\"b c","page":2}', '{"password":***,"page":2}'],
  ['"{\\"im_token\\":\\"abc\\",\\"id\\":1}"', '"{\\"im_token\\":***,\\"id\\":1}"'],
  ['{ "accessToken": "cut off', '{ "accessToken": ***'],
  ['{"token": null, "newPassword": 12}', '{"token": null, "newPassword": ***}'],
  ['mobile=0912345678&code=123456', 'mobile=0912345678&code=***'],
  [
    'reset_password?code=123456&password=big-table&password_confirmation=big-table',
    'reset_password?code=***&password=***&password_confirmation=***',
  ],
  ['{"status_code":401,"code":422,"sms_code":"9041"}', '{"status_code":401,"code":422,"sms_code":"***"}'],
  ['x-client-cookie: dev=1; id=2\nnonce: a', 'x-client-cookie: ***\nnonce: a'],
  ['refused: Bearer abc', 'refused: Bearer ***'],
  ['design=modern, version_code/12345', 'design=modern, version_code/12345'],
])('%s', (text, masked) => expect(maskSecrets(text)).toBe(masked));

// A pattern that scanned on afresh from each of the 200,000 letters would need time that grows
// with the square of the length.
it('stays quick on a long text', () => {
  const start = performance.now();
  maskSecrets(`{"image":"${'a'.repeat(200_000)}","token":"b"}`);
  expect(performance.now() - start).toBeLessThan(500);
});

it('masks decoded members, also in lists and in texts that hold JSON', () => {
  // Items of a list are judged by the list's name, so those of `tokens` are masked. Null is
  // returned before its name counts, and code 200 has fewer than the four digits that make a code
  // secret.
  const masked = maskMembers({
    password: 'my own word',
    verify_code: '123456',
    user: { im_token: 'ab c', tokens: ['a'], token: null, code: 200, is_new: true },
    content: '{"secret":"x y","size":30}',
  });
  expect(masked).toEqual({
    password: '***',
    verify_code: '***',
    user: { im_token: '***', tokens: ['***'], token: null, code: 200, is_new: true },
    content: '{"secret":***,"size":30}',
  });
});
