import { loadManager } from '@atrio/toolkit';
import { tellFailure } from './failure_toasts';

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
