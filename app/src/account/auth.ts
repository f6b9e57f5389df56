import { logStackE } from '@atrio/log_wrapper';
import { outsideSignIn, type SignInProvider } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { formClient, quietly } from '../network';
import { onSignOut } from '../user/session';

/** Outside accounts that this run has signed in to. They go with the user: the next one has others. */
const used = new Set<SignInProvider>();
onSignOut(async () => {
  const providers = [...used];
  used.clear();
  await Promise.allSettled(providers.map((provider) => outsideSignIn.signOut(provider)));
});

/** Sign-in with an account of someone else's. */
export const auth = {
  /** The outside account's access token; nothing when the user cancels or it fails. */
  async signIn(provider: SignInProvider): Promise<string | undefined> {
    try {
      // Facebook would otherwise take the account of the last time without asking.
      if (provider === 'facebook') await outsideSignIn.signOut(provider);
      used.add(provider);
      return await outsideSignIn.signIn(provider);
    } catch (error) {
      logStackE(`Sign-in with ${provider} failed.`, error);
      return undefined;
    }
  },

  /** Takes back the app's right to use the outside account. Only what has succeeded is reported as done. */
  async unbind(provider: SignInProvider): Promise<boolean> {
    const isRevoked = await outsideSignIn.revoke(provider).catch(() => false);
    if (isRevoked) await recordRevokingLoginAction(provider);
    else ToastManager.show('解綁失敗');
    return isRevoked;
  },
};

async function recordRevokingLoginAction(type: SignInProvider): Promise<void> {
  const params = { type, action: 'cancel' };
  await quietly(formClient.get('api/app/v1/user/permissionRecord', { params }));
  await Promise.allSettled([outsideSignIn.signOut('google'), outsideSignIn.signOut('facebook')]);
}
