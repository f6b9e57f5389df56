import type { SignInProvider, SignInSdk } from '@atrio/plugins';
import { FirebaseError } from '@firebase/app';
import {
  browserPopupRedirectResolver,
  FacebookAuthProvider,
  GoogleAuthProvider,
  initializeAuth,
  signInWithPopup,
} from '@firebase/auth';
import { app } from './firebase_sdk';

// The platform keeps the session; nothing of it is stored here.
const auth = initializeAuth(app, { popupRedirectResolver: browserPopupRedirectResolver });

/** Both ask who is there, also when somebody has signed in before: the phone may have changed hands. */
const services = {
  google: { Account: GoogleAuthProvider, ask: { prompt: 'select_account' } },
  facebook: { Account: FacebookAuthProvider, ask: { auth_type: 'reauthenticate' } },
};

const revocations: Record<SignInProvider, (token: string) => Promise<Response>> = {
  // Its answer can't be read from a web page. A token that it doesn't know has no rights any more.
  google: (token) =>
    fetch('https://oauth2.googleapis.com/revoke', {
      method: 'POST',
      mode: 'no-cors',
      body: new URLSearchParams({ token }),
    }),
  facebook: (access_token) =>
    fetch(`https://graph.facebook.com/me/permissions?${new URLSearchParams({ access_token })}`, {
      method: 'DELETE',
    }),
};

export const firebaseSignIn: SignInSdk = {
  async signIn(provider) {
    const { Account, ask } = services[provider];
    const account = new Account();
    account.addScope('email');
    account.setCustomParameters(ask);
    try {
      return Account.credentialFromResult(await signInWithPopup(auth, account))?.accessToken;
    } catch (error) {
      // Who came with the other service before, under the same e-mail address, is refused but known.
      const known = error instanceof FirebaseError && Account.credentialFromError(error)?.accessToken;
      if (known) return known;
      throw error;
    }
  },

  signOut: () => auth.signOut(),

  async revoke(provider, token) {
    const { ok, type } = await revocations[provider](token);
    return ok || type === 'opaque';
  },
};
