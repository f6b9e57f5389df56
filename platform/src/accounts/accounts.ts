// Who may sign in, and with what. The world's users hold the rest.

import { randomBytes, scryptSync } from 'node:crypto';
import { ApiError, refuse } from '../core/api_error';
import { minute } from '../core/durations';
import { newId } from '../core/new_id';
import { perRun, type Run } from '../core/run';
import { isSameText } from '../core/signature';
import type { OutsideAccount } from '../stand_in/outside_accounts';
import { testAccounts } from '../test_settings';
import type { User } from '../world';

type Password = { salt: string; hash: string };
const hashOf = (password: string, salt: string) =>
  scryptSync(password, salt, 32, { N: 4096 }).toString('hex');

const passwords = perRun(() => new Map<number, Password>());

/** Lets the two ready-made users in with the contacts and passwords of the test settings. */
export function openReadyAccounts(run: Run): void {
  for (const { userID, mobile, email, password } of Object.values(testAccounts)) {
    const user = run.world.users.find(({ id }) => id === userID);
    if (!user) throw new Error(`The world has no user ${userID}`);
    Object.assign(user, { mobile, email });
    setPassword(run, user, password);
  }
}

export function setPassword(run: Run, user: User, password: string): void {
  const salt = randomBytes(16).toString('hex');
  passwords(run).set(user.id, { salt, hash: hashOf(password, salt) });
}

/** Wrong passwords by account; too many in a row lock it for a while. */
const wrongTries = perRun(() => new Map<string, { count: number; until: number }>());

export function signInWithPassword(run: Run, username: string, password: string): User {
  const tries = wrongTries(run).get(username) ?? { count: 0, until: 0 };
  if (tries.until <= run.now()) tries.count = 0;
  if (tries.count >= 10) throw new ApiError(429, '嘗試次數過多，請稍後再試');
  const user = findAccount(run, username);
  const known = user && passwords(run).get(user.id);
  if (!known || !isSameText(known.hash, hashOf(password, known.salt))) {
    wrongTries(run).set(username, { count: tries.count + 1, until: run.now() + 15 * minute });
    throw new ApiError(401, '帳號或密碼不正確');
  }
  wrongTries(run).delete(username);
  return user;
}

export const isMobile = (text: string): boolean => /^09\d{8}$/.test(text);
export const isEmail = (text: string): boolean => /^[^\s@]{1,64}@[^\s@]+\.[^\s@.]+$/.test(text);

/** A mobile number or e-mail address in the one way it is kept. */
export function readContact(text: string): string {
  const contact = text.trim().toLowerCase();
  return isMobile(contact) || isEmail(contact) ? contact : refuse('請輸入正確的行動電話或信箱');
}

/** As clients know it. */
export const roleOf = (user: User): string => (user.role === 'designer' ? 'design' : 'designOwner');

/** The user who owns this mobile number or e-mail address. */
export function findAccount(run: Run, contact: string): User | undefined {
  return run.world.users.find((user) => contact && [user.mobile, user.email.toLowerCase()].includes(contact));
}

export function addUser(run: Run, details: Pick<User, 'registeredBy'> & Partial<User>): User {
  const id = newId(run);
  const user: User = {
    id,
    role: 'owner',
    nickname: `新朋友${id}`,
    avatar: '',
    signature: '',
    sex: 1,
    regionId: 0,
    mobile: '',
    email: '',
    hasAgreedToTerms: true,
    likes: new Set(),
    hidden: new Set(),
    visits: [],
    createdAt: run.now(),
    ...details,
  };
  run.world.users.push(user);
  return user;
}

/** Users by the outside account that they came with. */
const outsideUsers = perRun(() => new Map<string, number>());

/** Whoever signs in from outside for the first time becomes a user of ours. */
export function findOutsideUser(run: Run, { provider, email, name }: OutsideAccount): User {
  const key = `${provider}:${email}`;
  const known = run.world.users.find((user) => user.id === outsideUsers(run).get(key));
  if (known) return known;
  // The address stays with the outside account: only a code sent to it could prove whose it is here.
  const user = addUser(run, { registeredBy: provider, nickname: name.slice(0, 10) });
  outsideUsers(run).set(key, user.id);
  return user;
}

/** Takes away all with which the user could sign in. */
export function forgetAccess(run: Run, user: User): void {
  passwords(run).delete(user.id);
  for (const [key, id] of outsideUsers(run)) if (id === user.id) outsideUsers(run).delete(key);
}
