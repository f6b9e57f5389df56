import { isRefusal, RequestFailure } from '@atrio/network';

/** What was sent, and nobody has said what became of it. */
const unanswered = new Set<string>();

/**
 * For what somebody would find twice if it were done twice. An answer can get lost on its way: `find` looks for what
 * the call may have done, at once and before a second try. `words` tell it from everything else that is sent.
 */
export async function sendOnce<Answer>(
  words: readonly unknown[],
  call: () => Promise<Answer>,
  find: () => Promise<Answer | undefined>,
): Promise<Answer> {
  const key = JSON.stringify(words);
  let answer = unanswered.has(key) ? await find() : undefined;
  try {
    answer ??= await call();
  } catch (failure) {
    if (!(failure instanceof RequestFailure) || isRefusal(failure.status)) throw failure;
    unanswered.add(key);
    // A late call may still be at work: looking for it now would tell nothing.
    const mayTell = !['timeout', 'cancelled'].includes(failure.kind);
    answer = mayTell ? await find().catch(() => undefined) : undefined;
    if (answer === undefined) throw failure;
  }
  unanswered.delete(key);
  return answer;
}
