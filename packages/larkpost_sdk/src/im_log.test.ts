import type { ApiRequest } from '@atrio/network';
import { expect, test } from 'vitest';
import { describe } from './im_log';

test('tells what was asked, but neither tokens nor what people said', () => {
  const request: ApiRequest = {
    method: 'POST',
    baseUrl: 'https://im.example/v2/',
    path: 'message/send',
    query: {},
    body: { token: 's3cret', target_uid: '2001', content: '我的電話是0912' },
    bodyType: 'json',
    headers: new Headers(),
    receiveTimeout: 1,
  };
  const text = describe(request);
  expect(text).toMatch(/message\/send.*target_uid: 2001.*content: 长度 9/s);
  expect(text).not.toMatch(/s3cret|0912/);
});
