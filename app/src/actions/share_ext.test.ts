/*
 * Follows a share down its two ways: through the phone's own share function where navigator offers
 * one, otherwise through an address opened by the launcher. Launcher, album and toast are mocked,
 * and `answer` plays the user who closes a dialog.
 */
import { launcher, media } from '@atrio/plugins';
import { layers, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { ShareManager } from './share_ext';

const toast = vi.spyOn(ToastManager, 'show').mockImplementation(() => {});
const open = vi.spyOn(launcher, 'open').mockReturnValue(true);
const save = vi.spyOn(media, 'save').mockResolvedValue(true);

beforeEach(() => {
  vi.clearAllMocks();
  // An empty navigator has no `share`, so tests start on the launcher's way; stubbing it again
  // also undoes what the poster test puts there.
  vi.stubGlobal('navigator', {});
});

test('a share for which the browser opens no window is told', async () => {
  expect(await ShareManager.shareToLine({ link: 'https://home.tw/1' })).toBe(true);
  expect(toast).not.toHaveBeenCalled();
  open.mockReturnValueOnce(false);
  expect(await ShareManager.shareToFacebook({ link: 'https://home.tw/1' })).toBe(false);
  expect(toast).toHaveBeenCalledWith('鏈接跳轉失敗');
});

const poster = new File(['drawn'], 'poster.png', { type: 'image/png' });
const sharePoster = () => ShareManager.shareToFacebook({ link: 'https://home.tw/1', poster });
/**
 * The dialog appears some time after the share has begun, so this waits for a layer before closing
 * it.
 */
const answer = async (isYes: boolean) => {
  await vi.waitUntil(() => layers.top);
  layers.top!.close(isYes);
};

test('a poster goes along itself where the phone can share it, if need be after another tap', async () => {
  const share = vi.fn(async (_: ShareData) => {});
  vi.stubGlobal('navigator', { canShare: () => true, share });
  expect(await sharePoster()).toBe(true);
  expect(share).toHaveBeenCalledExactlyOnceWith({ files: [poster] });
  // An AbortError ends the share with false, without a question.
  share.mockRejectedValueOnce(new DOMException('', 'AbortError'));
  expect(await sharePoster()).toBe(false);

  share.mockRejectedValueOnce(new DOMException('', 'NotAllowedError'));
  // Not awaited yet: the share waits for the dialog, which the next line answers.
  const late = sharePoster();
  await answer(true);
  expect(await late).toBe(true);
  expect(open).not.toHaveBeenCalled();
});

test('elsewhere the poster is kept for who wants to add it, before the link leaves', async () => {
  const unwanted = sharePoster();
  await answer(false);
  expect(await unwanted).toBe(false);
  expect([save, open].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);

  const wanted = sharePoster();
  await answer(true);
  expect(await wanted).toBe(true);
  // The first recorded call is the wanted share's, as the refused one saved and opened nothing.
  expect(save.mock.calls[0][0]).toBe(poster);
  expect(open.mock.calls[0][0]).toContain(encodeURIComponent('https://home.tw/1'));
});
