/*
 * Runs the like, link, share, report and upload actions with the edges of the app replaced.
 * Requests end in a transport that records them in `sent` and replies with `answer`; addresses end
 * in a mocked launcher, messages in a mocked toast. A test sets `answer` or the launcher's result
 * first, then checks what was sent or told.
 */
import { driveClock } from '@atrio/basics';
import { type ApiRequest, RequestFailure } from '@atrio/network';
import { launcher } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { formClient } from '../network';
import { toggleLike } from './like';
import { isOnHost, openLink } from './open_link';
import { reportManager } from './report_manager';
import { ShareManager } from './share_ext';
import { UploadImgManager } from './upload_img_manager';

const toast = vi.spyOn(ToastManager, 'show').mockImplementation(() => {});
const open = vi.spyOn(launcher, 'open').mockReturnValue(true);
let sent: ApiRequest[];
let answer: { status: number; data: unknown };

// Clearing forgets the recorded calls but keeps the mocked results, so `open` goes on returning
// true.
beforeEach(() => {
  vi.clearAllMocks();
  sent = [];
  answer = { status: 200, data: { message: '成功' } };
  formClient.transport = async (request) => {
    sent.push(request);
    const response = { ...answer, request, headers: new Headers() };
    if (answer.status >= 400) throw new RequestFailure('status', request, { response });
    return response;
  };
});

test('a second like within a second is refused, a report beside it is not', async () => {
  const time = driveClock(new Date(2024, 2, 7));
  const work = { isFavor: false, favorCount: 7 };
  expect(await toggleLike(work, 'works', '12')).toBe(true);
  // Exactly 1000 ms after the accepted tap is still too soon; the count stays at 8.
  await time.advance(1000);
  expect(await toggleLike(work, 'works', '12')).toBe(false);
  expect(work).toEqual({ isFavor: true, favorCount: 8 });
  expect(toast).toHaveBeenCalledWith('當前操作過於頻繁');
  // Accepted at the same moment, since reportManager holds a TapGuard of its own.
  await reportManager.reportResource('works', '12');
  // Now 1001 ms have passed since the accepted tap. That this one goes through also shows that the
  // refused tap didn't start the wait anew.
  await time.advance(1);
  await toggleLike(work, 'works', '12');
  expect(sent.map(({ path, body }) => [path, (body as Record<string, unknown>).action_type])).toEqual([
    ['api/favors', '1'],
    ['api/reports', undefined],
    ['api/favors', '0'],
  ]);
  time.release();
});

// The URL parser drops the leading space and the line break, so both disguised scripts come out as
// `javascript:` and miss the list of schemes. The last two cases have no scheme and don't parse at
// all.
test.each([
  ['https://home.tw/a?b=c', true],
  ['tel:02-2345,6', true],
  ['mailto:hi@home.tw', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['intent://scan/#Intent;end', false],
  ['file:///etc/passwd', false],
  ['/works/1', false],
  ['', false],
])('openLink(%j)', (address, isOpened) => {
  expect(openLink(address)).toBe(isOpened);
  expect(open).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  expect(toast.mock.calls).toEqual(isOpened ? [] : [['鏈接跳轉失敗']]);
});

test.each([
  ['https://home.tw/1', true],
  ['https://M.home.tw/1', true],
  ['https://evilhome.tw/1', false],
  ['https://evil.tw/?home.tw', false],
  ['https://home.tw@evil.tw/', false],
  ['home.tw', false],
])('isOnHost(%j)', (address, isOwn) => expect(isOnHost(address, 'home.tw')).toBe(isOwn));

test('a share for which the browser opens no window is told', () => {
  ShareManager.shareToLine({ link: 'https://home.tw/1' });
  expect(toast).not.toHaveBeenCalled();
  open.mockReturnValueOnce(false);
  ShareManager.shareToFacebook({ link: 'https://home.tw/1' });
  expect(toast).toHaveBeenCalledWith('鏈接跳轉失敗');
});

test('every upload ends, and a failed one says why', async () => {
  const picture = new File(['x'], 'wall.jpg', { type: 'image/jpeg' });
  answer.data = { id: 7, url: '/pictures/7' };
  expect(await UploadImgManager.uploadImage(picture)).toMatchObject({ isSuccess: true, id: '7' });
  answer = { status: 422, data: { message: '圖片過大' } };
  expect(await UploadImgManager.uploadImage(picture)).toMatchObject({
    isSuccess: false,
    message: '圖片過大',
  });
  sent = [];
  // The failure comes before any request, hence the empty `sent`.
  expect(await UploadImgManager.update(picture)).toMatchObject({ isSuccess: false, message: '圖片無法讀取' });
  expect(sent).toEqual([]);
});
