import { clock } from '@atrio/basics';

export type SignInProvider = 'google' | 'facebook';

export interface SignInSdk {
  /** The account's access token; nothing when the person changes their mind. */
  signIn(provider: SignInProvider): Promise<string | undefined>;
  signOut(provider: SignInProvider): Promise<void>;
  /** Takes back the app's right to use the account to which the token belongs. */
  revoke(provider: SignInProvider, token: string): Promise<boolean>;
}

/** The stand-in platform's own sign-in page, in a window of its own. */
const standIn: SignInSdk = {
  async signIn(provider) {
    const popup = window.open(`/_stand_in/sign_in/${provider}`, provider, 'popup,width=420,height=640');
    if (!popup) throw new Error('The browser refuses to open the sign-in window.');
    return tokenFrom(popup, provider);
  },

  async signOut() {},

  async revoke(_, token) {
    const query = new URLSearchParams({ access_token: token });
    const address = `/_stand_in/graph/me/permissions?${query}`;
    return (await fetch(address, { method: 'DELETE', credentials: 'omit' })).ok;
  },
};

/** Believes only the window that was opened, and only while it shows a page of our own origin. */
function tokenFrom(popup: Window, provider: SignInProvider): Promise<string | undefined> {
  return new Promise((resolve) => {
    const end = (token?: string) => {
      window.removeEventListener('message', hear);
      stopWatching();
      resolve(token);
    };
    const hear = ({ origin, source, data }: MessageEvent) => {
      if (origin !== location.origin || source !== popup || data?.provider !== provider) return;
      end(typeof data.token === 'string' && data.token ? data.token : undefined);
    };
    window.addEventListener('message', hear);
    let wasClosed = false;
    const stopWatching = clock.every(300, () => {
      // One round more, since the token may still be on its way.
      if (wasClosed) end();
      wasClosed = popup.closed;
    });
  });
}

/** Sign-in with accounts of others. The real services take the stand-in's place when their settings are given. */
class OutsideSignIn {
  private sdk = async () => standIn;
  private readonly tokens = new Map<SignInProvider, string>();

  connect(load: () => Promise<SignInSdk>): void {
    this.sdk = load;
  }

  async signIn(provider: SignInProvider): Promise<string | undefined> {
    const token = await (await this.sdk()).signIn(provider);
    if (token) this.tokens.set(provider, token);
    return token;
  }

  async signOut(provider: SignInProvider): Promise<void> {
    this.tokens.delete(provider);
    await (await this.sdk()).signOut(provider);
  }

  /** Asks for the account first when this run hasn't signed in to it. */
  async revoke(provider: SignInProvider): Promise<boolean> {
    const token = this.tokens.get(provider) ?? (await this.signIn(provider));
    const isRevoked = token !== undefined && (await (await this.sdk()).revoke(provider, token));
    if (isRevoked) this.tokens.delete(provider);
    return isRevoked;
  }
}

export const outsideSignIn = new OutsideSignIn();
