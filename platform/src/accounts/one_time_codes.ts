import { randomInt } from 'node:crypto';
import { ApiError, refuse } from '../core/api_error';
import { minute } from '../core/durations';
import { perRun, type Run } from '../core/run';
import { isSameText } from '../core/signature';

type CodePurpose = 'login' | 'bind_mobile' | 'find_pwd' | 'logout_account';

/** A code that went out by text message or e-mail. A used one has no tries left. */
type SentCode = { to: string; purpose: CodePurpose; code: string; sentAt: number; triesLeft: number };

const limits = { lifetime: 10 * minute, pause: minute, perHour: 10, tries: 5 };

const sent = perRun((): SentCode[] => []);

/** Newest first. */
export const sentCodes = (run: Run): SentCode[] => sent(run).toReversed();

export function sendCode(run: Run, to: string, purpose: CodePurpose): void {
  const now = run.now();
  const recent = sentCodes(run).filter((code) => code.to === to && code.sentAt > now - 60 * minute);
  const last = recent.find((code) => code.purpose === purpose);
  const pause = last ? last.sentAt + limits.pause - now : 0;
  if (pause > 0) throw new ApiError(429, `驗證碼已發送，請在 ${Math.ceil(pause / 1000)} 秒後再試`);
  if (recent.length >= limits.perHour) throw new ApiError(429, '驗證碼發送次數過多，請稍後再試');
  const code = `${randomInt(1_000_000)}`.padStart(6, '0');
  sent(run).push({ to, purpose, code, sentAt: now, triesLeft: limits.tries });
  run.say(`驗證碼 ${code} → ${to}`);
}

/** Takes the newest code that one of the contacts got for this purpose; refuses any other. What it answers uses it up. */
export function checkCode(run: Run, purpose: CodePurpose, given: string, ...contacts: string[]): () => void {
  const last = sentCodes(run).find((code) => contacts.includes(code.to) && code.purpose === purpose);
  if (!last?.triesLeft || last.sentAt + limits.lifetime <= run.now()) refuse('驗證碼已失效，請重新發送');
  last.triesLeft--;
  if (!isSameText(last.code, given)) refuse('驗證碼不正確');
  return () => {
    last.triesLeft = 0;
  };
}

/** The same, once. */
export const useCode = (...code: Parameters<typeof checkCode>): void => checkCode(...code)();
