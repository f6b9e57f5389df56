/*
 * Sends pictures through a mocked `formClient.transport` and checks that success, a refused
 * request and an unreadable picture all resolve to a result instead of rejecting.
 */
import { RequestFailure } from '@atrio/network';
import { expect, test, vi } from 'vitest';
import { formClient } from '../network';
import { UploadImgManager } from './upload_img_manager';

test('every upload ends, and a failed one says why', async () => {
  // The transport reads this at each call, so assigning to it later changes the next reply.
  const answer = { status: 200, data: { id: 7, url: '/pictures/7' } as unknown };
  const transport = vi.fn<typeof formClient.transport>(async (request) => {
    const response = { ...answer, request, headers: new Headers() };
    if (answer.status >= 400) throw new RequestFailure('status', request, { response });
    return response;
  });
  formClient.transport = transport;

  const picture = new File(['x'], 'wall.jpg', { type: 'image/jpeg' });
  expect(await UploadImgManager.uploadImage(picture)).toMatchObject({ isSuccess: true, id: '7' });
  Object.assign(answer, { status: 422, data: { message: '圖片過大' } });
  expect(await UploadImgManager.uploadImage(picture)).toMatchObject({
    isSuccess: false,
    message: '圖片過大',
  });
  // Drops the two earlier calls but keeps the mocked replies, so the last check speaks of `update`
  // alone: compressing fails before anything is sent.
  transport.mockClear();
  expect(await UploadImgManager.update(picture)).toMatchObject({ isSuccess: false, message: '圖片無法讀取' });
  expect(transport).not.toHaveBeenCalled();
});
