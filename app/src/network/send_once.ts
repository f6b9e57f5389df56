import { clock, parseDate } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { isRefusal, loose } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Calls of which nobody has said yet what became of them. They outlast the app: so does what was typed. */
const readMarks = () => SpManager.getStringList('UnansweredCalls');
const storeMarks = (marks: string[]) => SpManager.setStringList('UnansweredCalls', marks);

/**
 * For what somebody would find twice if it were done twice. An answer can get lost on its way: `find` looks for what
 * the call may have done, at once and before a second try. `words` tell it from everything else that is sent.
 */
export async function sendOnce<Answer>(
  words: readonly unknown[],
  call: () => Promise<Answer>,
  find: () => Promise<Answer | undefined>,
): Promise<Answer> {
  const mark = bytesToHex(sha1(utf8ToBytes(JSON.stringify(words))));
  const forget = () => storeMarks(readMarks().filter((other) => other !== mark));
  const wasTried = readMarks().includes(mark);
  if (!wasTried) storeMarks([...readMarks(), mark]);
  let answer = wasTried ? await find() : undefined;
  try {
    answer ??= await call();
  } catch (failure) {
    const { kind, status, code } = Object(failure); // of the chat service there is only a code
    const mayBeDone = !isRefusal(status ?? code);
    if (!mayBeDone) forget();
    // Looking for it now would tell nothing: a late call may still be at work, and without a line nobody answers.
    const canTell = !['timeout', 'cancelled'].includes(kind) && globalThis.navigator?.onLine !== false;
    answer = mayBeDone && canTell ? await find().catch(() => undefined) : undefined;
    if (answer === undefined) throw failure;
    ToastManager.hide(); // which says that the line is bad: it has arrived all the same
  }
  forget();
  return answer;
}

/** For `find`: what stands there for days is no trace of the call, even if it says the same. */
export function isRecent(date: unknown): boolean {
  const age = clock.now() - Number(parseDate(loose.text(date)));
  return !(Math.abs(age) > 48 * 3_600_000); // some dates name no hour, and no zone
}
