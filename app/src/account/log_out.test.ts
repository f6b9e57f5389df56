/*
 * Runs the tapped sign-out against three answers of the platform. They are given through
 * `formClient.transport`, so the client's own handling of a status stays in play. Each row expects
 * the result of `logOut`, the state of the session and the toasts.
 */
import { SpManager } from '@atrio/cache';
import { RequestFailure, type Send } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { beforeAll, expect, it, vi } from 'vitest';
import { formClient } from '../network';
import { userInfoManager } from '../user/user_info_manager';
import { VersionCacheManager } from '../user/version_cache_manager';
import { logOut } from './log_out';

const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
beforeAll(() => SpManager.init());

// With 401 the token is already gone when the `catch` in `logOut` looks, so nothing is thrown on.
// With 500 it is still there, and the failure goes on to `send`.
it.each([
  ['ends the session', 204, true, []],
  ['takes a token that the platform has forgotten for signed out', 401, true, []],
  ['stays signed in when the platform refuses, and says why', 500, false, ['維護中']],
])('%s', async (_, status, isOver, toasts) => {
  toast.mockClear();
  VersionCacheManager.setAccessToken('t');
  formClient.transport = vi.fn<Send>(async (request) => {
    const response = { request, status, headers: new Headers(), data: { message: '維護中' } };
    if (status > 299) throw new RequestFailure('status', request, { response });
    return response;
  });
  expect(await logOut()).toBe(isOver);
  expect(userInfoManager.isLogin).toBe(!isOver);
  expect(toast.mock.calls.flat()).toEqual(toasts);
});
