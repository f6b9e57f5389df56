import { logStackE } from '@atrio/log_wrapper';
import { RequestFailure } from '@atrio/network';
import { loadManager, ToastManager } from '@atrio/toolkit';
import { getResponseMsg } from './failure_toasts';

type Sending = NonNullable<Parameters<typeof loadManager.cover>[1]> & {
  /** Said where the platform gives no reason. */
  failed?: string;
};

/**
 * For what the user has tapped and waits for: covers the screen, and tells every failure, also an answer that is
 * late, cut off or nonsense. Nothing is answered then, and after the back key has called it off.
 */
export async function send<Answer>(
  work: (bind: AbortSignal) => Promise<Answer>,
  { failed, ...covering }: Sending = {},
): Promise<Answer | undefined> {
  try {
    return await loadManager.cover(work, covering);
  } catch (failure) {
    tellFailure(failure, failed);
    return undefined;
  }
}

/** Says what went wrong, unless nobody waits any more. The session layer tells of a lost connection. */
export function tellFailure(failure: unknown, words = '請求內容失敗'): void {
  if (failure instanceof RequestFailure) {
    if (failure.kind === 'cancelled' || failure.kind === 'connection') return;
    ToastManager.show(getResponseMsg(failure.response?.data) || words);
  } else if (!(failure instanceof DOMException && failure.name === 'AbortError')) {
    logStackE(words, failure);
    ToastManager.show(words);
  }
}
