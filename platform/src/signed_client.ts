// A small client for tests: signs its calls and keeps its token, as the app does.

import { createHash, randomInt } from 'node:crypto';
import { testAccounts, testSigningKey } from './test_settings';

/**
 * When both form and json are given, json becomes the body. Without a method, either one makes the
 * call a POST.
 */
type Sent = {
  method?: string;
  form?: Record<string, string> | FormData;
  json?: unknown;
  headers?: Record<string, string>;
};

// biome-ignore lint/suspicious/noExplicitAny: replies are read as they come, each test knows its own
type Answer = { status: number; body: any; headers: Headers };

export class SignedClient {
  /**
   * While this is empty, call() sends no authorization header.
   */
  token = '';
  readonly address: string;

  constructor(
    address: string,
    readonly device = 'test-device',
  ) {
    // Cuts one slash at the end, because call() puts its own between address and path.
    this.address = address.replace(/\/$/, '');
  }

  async signIn(account: keyof typeof testAccounts): Promise<this> {
    const { mobile: username, password } = testAccounts[account];
    const form = { username, password, code: '', login_type: 'password' };
    // Stored on the client, so later calls carry it until another signIn replaces it.
    this.token = (await this.call('v1/authorizations', { form })).body.access_token;
    return this;
  }

  async call(path: string, { method, form, json, headers }: Sent = {}): Promise<Answer> {
    // The caller's headers come last, so a test can replace a signed one by giving the same
    // lower-case name. For forms no content type is set: fetch derives it from the body, including
    // the boundary that FormData needs.
    const response = await fetch(`${this.address}/${path}`, {
      method: method ?? (form || json ? 'POST' : 'GET'),
      headers: {
        ...signedHeaders(),
        'x-client-user-agent': `version/1.0.0 clients/Android imei/${this.device} image/webp`,
        ...(this.token && { authorization: `Bearer ${this.token}` }),
        ...(json !== undefined && { 'content-type': 'application/json' }),
        ...headers,
      },
      body:
        json !== undefined
          ? JSON.stringify(json)
          : form instanceof FormData || !form
            ? form
            : new URLSearchParams(form),
    });
    // Read as text first, since pages and other replies aren't JSON. The prefix test also accepts
    // a content type followed by a charset.
    const text = await response.text();
    const isJson = response.headers.get('content-type')?.startsWith('application/json');
    return { status: response.status, body: isJson ? JSON.parse(text) : text, headers: response.headers };
  }
}

/**
 * Time and key are parameters, so a test can sign for another moment or with another key.
 */
export function signedHeaders(time = new Date(), key = testSigningKey) {
  const letters = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';
  const nonce = Array.from({ length: 5 }, () => letters[randomInt(letters.length)]).join('');
  // UTC without milliseconds: `T07:08:09.123Z` ends up as ` 07:08:09`.
  const stamp = time.toISOString().slice(0, 19).replace('T', ' ');
  // Key, nonce and stamp are joined in this order with nothing between them. The stamp must be the
  // very text sent in `time-stamp`, or whoever recomputes the hash gets a different one.
  const sign = createHash('sha1')
    .update(key + nonce + stamp)
    .digest('hex');
  return { nonce, sign, 'time-stamp': stamp };
}
