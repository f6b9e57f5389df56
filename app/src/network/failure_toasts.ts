import { isJsonMap, type RequestFailure, strict } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';

type Words = { defaultMsg?: string };

/** What the platform says in the body of an error; '' when that is no answer of its own. */
export const getResponseMsg = (body: unknown) => (isJsonMap(body) ? strict.text(body.message) : '');

/** For `errorCallBack`. Shows nothing when there was no answer: a lost connection is told elsewhere. */
export function showErrorToast({ response }: RequestFailure, _status?: number, words: Words = {}): void {
  if (response?.data === undefined) return;
  ToastManager.show(getResponseMsg(response.data) || (words.defaultMsg ?? '請求內容失敗'));
}

/** For `onFailed`. */
export const showFailedToast = (status: number | undefined, error: RequestFailure, words?: Words): void =>
  showErrorToast(error, status, words);

/** For `onFailed` of the endpoints under "hyperf/", which say in every refusal what is wrong. */
export const showFailedToastNew = (status: number | undefined, error: RequestFailure, words?: Words): void =>
  showErrorToast(error, status, { defaultMsg: '', ...words });
