// The one way in and the one way out: every kind of sign-in ends in `signIn`; a tapped sign-out, a deleted
// account and a token that the server no longer takes all end in `signOut`. Whatever holds or does something
// for the user registers here, where it is defined; what is stored of them goes by `cache/forget_person.ts`.
import { SpManager } from '@atrio/cache';
import { logStackE } from '@atrio/log_wrapper';
import type { UserInfo } from './user_info';
import { userInfoManager } from './user_info_manager';

/** `isHere` is false in a tab that goes along with another one, which has seen to what all tabs share. */
type Step = (isHere: boolean) => void | Promise<void>;

const starters = new Set<Step>();
const cleaners = new Set<Step>();
const followers = new Set<Step>();

/** Runs at each sign-in, when the user is known; nobody waits for it. */
export const onSignIn = (start: Step) => register(starters, start);

/** Runs at each sign-out, when the user is gone: for what must forget them. */
export const onSignOut = (clean: Step) => register(cleaners, clean);

/** Runs last at both: for what begins anew as the new user, or goes on as a visitor. */
export const onUserChange = (begin: () => void) => register(followers, begin);

/** Makes the owner of the stored token the app's user. */
export function signIn(user: UserInfo): void {
  userInfoManager.updateUserInfo(user);
  void runAll(starters, true);
  void runAll(followers, true);
}

/**
 * Signs out on this device; the server is told by the caller. In memory all is done when this returns,
 * so that the next user can't meet the last one; the promise waits for what is cleaned in storage.
 */
export async function signOut(): Promise<void> {
  if (!userInfoManager.isLogin) return;
  SpManager.setInt('SignOuts', SpManager.getInt('SignOuts') + 1); // before the other tabs hear of it
  userInfoManager.forget();
  const cleaning = runAll(cleaners, true);
  void runAll(followers, true);
  await Promise.all(cleaning);
}

SpManager.follow('SignOuts');
// Another tab of the browser has signed somebody in or out: this one goes along.
SpManager.follow('user_info_key', () => {
  const { userId } = userInfoManager;
  userInfoManager.restore();
  if (userInfoManager.userId === userId) return;
  if (userId) void runAll(cleaners, false);
  if (userInfoManager.userId) void runAll(starters, false);
  void runAll(followers, false);
});

/** The answer ends it. */
function register(steps: Set<Step>, step: Step): () => void {
  steps.add(step);
  return () => void steps.delete(step);
}

/** One failing step doesn't keep the others from running. */
function runAll(steps: Set<Step>, isHere: boolean): Promise<void>[] {
  return [...steps].map(async (step) => {
    try {
      await step(isHere);
    } catch (error) {
      logStackE('A step of the sign-in or sign-out failed.', error);
    }
  });
}
