import { createHash, timingSafeEqual } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { ApiError } from './api_error';
import { hour } from './durations';
import { perRun, type Run } from './run';

// The client stamps its calls with its local time, which is up to 12 hours behind UTC or 14 ahead;
// an hour more forgives a clock that is set wrong.
const oldest = 13 * hour;
const newest = 15 * hour;

/** Signs that have been used, with the time at which they are too old anyway. */
const usedSigns = perRun(() => new Map<string, number>());

/** The answers to the newest calls. */
const answers = perRun(() => new Map<string, Promise<unknown>>());
const mostAnswers = 100;

/**
 * Carries out a call only if its client knows the signing key, and only once. Browsers send a call again by themselves
 * when its connection breaks before the answer: they get that of the first.
 */
export function answerSigned(
  run: Run,
  { method, url, headers }: IncomingMessage,
  carryOut: () => Promise<unknown>,
): Promise<unknown> {
  const known = answers(run);
  const call = [headers.sign, headers.authorization, method, url].join(' ');
  const first = known.get(call);
  if (first) return first;
  checkSignature(run, headers);
  const answer = carryOut();
  known.set(call, answer);
  for (const old of known.keys()) if (known.size > mostAnswers) known.delete(old);
  return answer;
}

function checkSignature(run: Run, headers: IncomingMessage['headers']): void {
  const { nonce, sign, 'time-stamp': stamp } = headers;
  if (typeof nonce !== 'string' || typeof sign !== 'string' || typeof stamp !== 'string') {
    throw new ApiError(403, '請求缺少簽名');
  }
  const expected = createHash('sha1')
    .update(run.signingKey + nonce + stamp)
    .digest('hex');
  if (!/^[a-zA-Z]{5}$/.test(nonce) || !isSameText(expected, sign)) throw new ApiError(403, '請求簽名不正確');

  const time = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(stamp)
    ? Date.parse(`${stamp.replace(' ', 'T')}Z`)
    : NaN;
  const now = run.now();
  if (!(time >= now - oldest && time <= now + newest)) {
    throw new ApiError(403, '請求已過期，請檢查手機的時間設定');
  }

  const used = usedSigns(run);
  if (used.has(sign)) throw new ApiError(403, '請求已經送出過了');
  used.set(sign, time + oldest);
  if (used.size % 10_000 === 0) {
    for (const [old, end] of used) if (end < now) used.delete(old);
  }
}

/** Compares without telling by its duration how much was right. */
export function isSameText(expected: string, given: string): boolean {
  const [left, right] = [expected, given].map((text) => createHash('sha256').update(text).digest());
  return timingSafeEqual(left, right);
}
