import { logE, logStackE } from '@atrio/log_wrapper';
import { RequestFailure } from '@atrio/network';

/** For what nobody waits for: a failure is only logged, and nothing is answered then. */
export async function quietly<Answer>(call: Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await call;
  } catch (failure) {
    if (!(failure instanceof RequestFailure)) logStackE('A call that nobody waits for', failure);
    else if (failure.kind !== 'cancelled') logE(failure);
    return undefined;
  }
}
