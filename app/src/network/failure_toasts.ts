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

/** Why something is gone, in the platform's words; nothing for failures that may pass. */
export function goneReason(failure: unknown): string | undefined {
  const isGone = failure instanceof RequestFailure && [404, 410].includes(failure.status);
  return isGone ? getResponseMsg(failure.response?.data) || undefined : undefined;
}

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
