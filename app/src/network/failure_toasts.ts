import { logStackE } from '@atrio/log_wrapper';
import { isJsonMap, RequestFailure, strict } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';

/** What the platform says in the body of an error; '' when that is no answer of its own. */
export const getResponseMsg = (body: unknown) => (isJsonMap(body) ? strict.text(body.message) : '');

/**
 * Why a call failed, in the platform's words or else in these. '' when nobody waits any more, and for a lost
 * connection, of which the session layer tells.
 */
export function failureText({ kind, response }: RequestFailure, words = '請求內容失敗'): string {
  if (kind === 'cancelled' || kind === 'connection') return '';
  return getResponseMsg(response?.data) || words;
}

/** The platform doesn't have what was asked for, and trying again won't bring it back. */
export const isGone = (failure: unknown): failure is RequestFailure =>
  failure instanceof RequestFailure && [404, 410].includes(failure.status);

/** For a deletion: whoever finds that it has gone already, from another device, has what was wanted. */
export async function untilGone(deletion: Promise<unknown>): Promise<true> {
  try {
    await deletion;
  } catch (failure) {
    if (!isGone(failure)) throw failure;
  }
  return true;
}

/** Says of something that it is gone, in the platform's words if it has any; nothing for failures that may pass. */
export const goneReason = (failure: unknown): string | undefined =>
  isGone(failure) ? getResponseMsg(failure.response?.data) || '當前內容不存在或者已經下架' : undefined;

/** Says what went wrong. */
export function tellFailure(failure: unknown, words = '請求內容失敗'): void {
  if (failure instanceof RequestFailure) {
    ToastManager.show(failureText(failure, words));
  } else if (!(failure instanceof DOMException && failure.name === 'AbortError')) {
    logStackE(words, failure);
    ToastManager.show(words);
  }
}

/** For the `catch` of a `RecordLoader`'s request: says what went wrong, which stays a failure. */
export function tellAndThrow(failure: unknown): never {
  tellFailure(failure);
  throw failure;
}
