import { randomBytes } from 'node:crypto';
import { day } from './durations';
import { perRun, type Run } from './run';

const lifetime = 30 * day;

type Session = { userID: number; endsAt: number; onUse?: () => void };

const sessions = perRun(() => new Map<string, Session>());

/** The reply of every way to sign in. `onUse` runs when somebody comes with it. */
export function startSession(run: Run, userID: number, onUse?: () => void) {
  const token = randomBytes(32).toString('base64url');
  sessions(run).set(token, { userID, endsAt: run.now() + lifetime, onUse });
  return {
    token_type: 'Bearer',
    expires_in: lifetime / 1000,
    access_token: token,
    refresh_token: '',
  };
}

/** The id of the user whom the token stands for; nothing for an unknown or ended one. */
export function sessionUser(run: Run, token: string): number | undefined {
  const session = sessions(run).get(token);
  if (!session || session.endsAt <= run.now()) return undefined;
  session.onUse?.();
  return session.userID;
}

export function endSession(run: Run, token: string): void {
  sessions(run).delete(token);
}

/** Ends all sessions of the user, or all but the one of a token. */
export function endSessionsOf(run: Run, userID: number, keptToken?: string): void {
  for (const [token, session] of sessions(run)) {
    if (session.userID === userID && token !== keptToken) sessions(run).delete(token);
  }
}
