import type { JsonMap } from '@atrio/network';

/** What was posted, and nobody has said what became of it. */
const unanswered = new Set<string>();

/**
 * For what somebody would find twice if it were sent again after its answer was lost: from the second try on, it is
 * looked for before. `words` tell it from everything else that is posted.
 */
export async function postOnce(
  words: readonly string[],
  post: () => Promise<JsonMap>,
  find: () => Promise<JsonMap | undefined>,
): Promise<JsonMap> {
  const key = JSON.stringify(words);
  const copy = unanswered.has(key) ? await find() : undefined;
  unanswered.add(key);
  const reply = copy ?? (await post());
  unanswered.delete(key);
  return reply;
}
