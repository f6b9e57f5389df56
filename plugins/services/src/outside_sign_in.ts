import { clock } from '@atrio/basics';

export type SignInProvider = 'google' | 'facebook';

export interface SignInSdk {
  /** The account's access token; nothing when the person changes their mind. */
  signIn(provider: SignInProvider): Promise<string | undefined>;
  signOut(provider: SignInProvider): Promise<void>;
  /** Takes back the app's right to use the account. */
  revoke(provider: SignInProvider): Promise<boolean>;
}

/** The stand-in platform's own sign-in page, in a window of its own. */
class StandInSignIn implements SignInSdk {
  private tokens = new Map<SignInProvider, string>();

  async signIn(provider: SignInProvider): Promise<string | undefined> {
    const popup = window.open(`/_stand_in/sign_in/${provider}`, provider, 'popup,width=420,height=640');
    if (!popup) throw new Error('The browser refuses to open the sign-in window.');
    const token = await tokenFrom(popup, provider);
    if (token) this.tokens.set(provider, token);
    return token;
  }

  async signOut(provider: SignInProvider): Promise<void> {
    this.tokens.delete(provider);
  }

  async revoke(provider: SignInProvider): Promise<boolean> {
    const token = this.tokens.get(provider) ?? (await this.signIn(provider));
    if (!token) return false;
    const query = new URLSearchParams({ access_token: token });
    const reply = await fetch(`/_stand_in/graph/me/permissions?${query}`, {
      method: 'DELETE',
      credentials: 'omit',
    });
    if (reply.ok) this.tokens.delete(provider);
    return reply.ok;
  }
}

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
class OutsideSignIn implements SignInSdk {
  private sdk: () => Promise<SignInSdk> = async () => standIn;

  connect(load: () => Promise<SignInSdk>): void {
    let loading: Promise<SignInSdk> | undefined;
    this.sdk = () => (loading ??= load());
  }

  signIn = async (provider: SignInProvider) => (await this.sdk()).signIn(provider);
  signOut = async (provider: SignInProvider) => (await this.sdk()).signOut(provider);
  revoke = async (provider: SignInProvider) => (await this.sdk()).revoke(provider);
}

const standIn = new StandInSignIn();
export const outsideSignIn = new OutsideSignIn();
