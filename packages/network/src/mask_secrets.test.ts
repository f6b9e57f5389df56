import { expect, it } from 'vitest';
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
  ['{"status_code":401,"code":422,"sms_code":"9041"}', '{"status_code":401,"code":422,"sms_code":"***"}'],
  ['refused: Bearer abc', 'refused: Bearer ***'],
  ['design=modern, version_code/12345', 'design=modern, version_code/12345'],
])('%s', (text, masked) => expect(maskSecrets(text)).toBe(masked));

it('stays quick on a long text', () => {
  const start = performance.now();
  maskSecrets(`{"image":"${'a'.repeat(200_000)}","token":"b"}`);
  expect(performance.now() - start).toBeLessThan(500);
});
