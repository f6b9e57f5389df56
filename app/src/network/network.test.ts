/*
 * Sends calls through the real layers of both clients to a test platform that listens locally, and
 * checks what arrives there and what the user gets to see. A test first orders the platform's
 * answer to a path, then makes the call, then looks at the sent requests, the toasts, the open
 * pages or the stored token. The tests share the clients, the routes and the token, so these are
 * put back before each one.
 */
import { SpManager } from '@atrio/cache';
import { type ApiRequest, browserTransport, type HttpRecord } from '@atrio/network';
import { createPlatform, type Order } from '@atrio/platform';
import { layers, loadManager, routeManager, ToastManager } from '@atrio/toolkit';
import { configure } from 'mobx';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { EnvConfig } from '../settings/env_config';
import { signOut, userInfoManager, VersionCacheManager } from '../user';
import {
  formClient,
  goneReason,
  httpInspector,
  jsonClient,
  optionV2,
  quietly,
  send,
  tellFailure,
  whenPlatformIsBack,
} from './index';
import { getResponseLog } from './log_exchange';

configure({ enforceActions: 'never' });

const platform = createPlatform({ say: () => undefined });
let server: Awaited<ReturnType<typeof platform.listen>>;
let sent: ApiRequest[];

beforeAll(async () => {
  await SpManager.init();
  server = await platform.listen();
  routeManager.init({ loadPage: async () => () => null, options: [], rootPageName: 'TabPage' });
  void routeManager.pushPage('TabPage');
  for (const client of [formClient, jsonClient]) {
    // The transport comes after the layers, so `sent` holds finished requests with their headers,
    // one entry for each try. The address is replaced only here, and the layers still see the host
    // of the settings.
    client.transport = (request) => {
      sent.push(request);
      return browserTransport({ ...request, baseUrl: `${server.address}/` });
    };
  }
});
afterAll(() => server.close());

// The new array keeps requests of earlier tests out of the counts. Popping to the root page closes
// a login page that a refused token has opened.
beforeEach(async () => {
  sent = [];
  await fetch(`${server.address}/_stand_in/reset`, { method: 'POST' });
  routeManager.pop('TabPage');
  VersionCacheManager.deleteAccessToken();
});

/**
 * Sets how the platform answers a path. It has to be awaited before the call is made, or the call
 * could arrive ahead of the order.
 */
const order = (next: Order) =>
  fetch(`${server.address}/_stand_in/orders`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(next),
  });

const openPages = () => routeManager.routes.map(({ name }) => name);

it('signs and describes each call', async () => {
  SpManager.setString('Env_Cookie', 'dev=192.168.0.7');
  const calls = [
    formClient.get('api/current_time'),
    jsonClient.get('/api/current_time', { options: optionV2 }),
  ];
  for (const reply of await Promise.all(calls)) expect(reply).toEqual({ time: expect.any(Number) });
  // The order of `sent` is the order of arrival at the transport: the form call was started first
  // and passes the same layers.
  const [form, json] = sent.map(({ headers }) => Object.fromEntries(headers));
  expect(form).toMatchObject({
    accept: 'image/webp',
    'x-client-cookie': 'dev=192.168.0.7',
    'x-client-user-agent': expect.stringMatching(
      /^version\/\S* version_code\/\S* clients\/Android imei\/\S* model\//,
    ),
    'x-atrio-region': '0',
    'x-atrio-location': '1',
  });
  expect(form).not.toHaveProperty('authorization');
  // The header layer appends its own type to the Accept of `optionV2` instead of replacing it.
  expect(json?.accept).toBe('application/vnd.atriodesign.v2+json; image/webp');
  expect(json?.nonce).not.toBe(form?.nonce);
});

// Header values can't hold Chinese characters or line breaks, so these texts have to travel
// encoded. The IMEI must reach the platform as exactly the text that was typed, space and line
// break included.
it('tells the platform in any letters which phone, developer and test user it has to do with', async () => {
  const typed = { customUserIMEI: '測試 機\n2', Env_Cookie: 'dev=林' } as const;
  for (const [name, text] of Object.entries(typed)) SpManager.setString(name as keyof typeof typed, text);
  SpManager.setBool('customUserIsOpen', true);
  await formClient.post('api/newUserProfiles', { params: { size: 30 } });
  expect(platform.run.world.profiles.at(-1)?.ownerKey).toBe(`device:${typed.customUserIMEI}`);
  SpManager.setString('customUserToken', 'a\nb');
  await quietly(formClient.get('v1/user'));
  expect(sent.at(-1)?.headers.get('authorization')).toBe('Bearer a%0Ab');
  for (const name of [...Object.keys(typed), 'customUserToken']) SpManager.remove(name as keyof typeof typed);
});

// Only 404 and 410 count as gone. The 500 therefore gives no reason, although its body has a
// message.
it.each([
  [404, { message: '文章已下架' }, '文章已下架'],
  [404, {}, '當前內容不存在或者已經下架'],
  [500, { message: '維護中' }, undefined],
])('says why something is gone: %s %j', async (status, body, words) => {
  await order({ path: 'v1/user', status, body });
  expect(goneReason(await formClient.get('v1/user').catch((failure) => failure))).toBe(words);
});

it('shows the inspector each exchange, but no secret', async () => {
  const records: HttpRecord[] = [];
  // A listener is enough for the log layer to load the code that records exchanges, even with both
  // log settings off.
  httpInspector.add = (record) => records.push(record);
  VersionCacheManager.setAccessToken('secret-token');
  await order({
    path: 'v1/authorizations',
    status: 200,
    body: { access_token: 'secret-answer', name: '林' },
  });
  await formClient.post('v1/authorizations', { params: { password: 'secret-word', username: 'lin' } });
  await quietly(formClient.get('api/nowhere'));
  const message = { target_uid: '7', content: '{"content":"our words"}' };
  // This path is one of the private ones, so the record holds the length of the body in place of
  // the body.
  await quietly(formClient.post('hyperf/im/send/message', { params: message }));
  await order({ path: 'api/current_time', status: 200, body: '<h1>Sign in to this hotspot' });
  await quietly(formClient.get('api/current_time'));
  httpInspector.add = undefined;

  // Each try makes one record, so the four names fit only if none of the four calls is repeated.
  const [dump, failure, chat, page] = records.map(getResponseLog);
  // The `s` flag lets the dots run across the lines of the log. The pattern also fixes the order:
  // status, request headers, request fields, answer.
  expect(dump).toMatch(/状态码：200.*authorization: \*\*\*.*"username": "lin".*"name": "林"/s);
  // The token, the password and the token in the answer all start with this prefix, so one check
  // covers the three.
  expect(dump).not.toMatch(/secret-/);
  expect(failure).toMatch(/状态码：404.*content-type: .*响应内容/s);
  expect(page).toMatch(/状态码：200.*hotspot/s);
  expect(chat).toContain('长度');
  expect(chat).not.toContain('our words');
});

describe('a refused token', () => {
  it('closes the overlay, signs out and opens one login page; the call ends in silence', async () => {
    VersionCacheManager.setAccessToken('outdated');
    loadManager.show();
    // A cancelled call has an empty failure text, which is why its caller shows no message of its
    // own.
    await expect(formClient.get('v1/user')).rejects.toMatchObject({ kind: 'cancelled' });
    expect(openPages()).toEqual(['TabPage', 'LoginPage']);
    expect(VersionCacheManager.accessToken).toBe('');

    // With the token gone and the login page already open, the 401 reaches the caller and no
    // second page is opened.
    await expect(jsonClient.get('v1/user')).rejects.toMatchObject({ status: 401 });
    expect(openPages()).toEqual(['TabPage', 'LoginPage']);
  });

  // The last column is the token expected afterwards. Both calls start with "outdated": the login
  // call ends without one, the other keeps it.
  it.each([
    ['v1/authorizations', 'POST', ''],
    ['v1/app_usercenter_index', 'GET', 'outdated'],
  ] as const)('%s tells its caller instead', async (path, method, tokenLeft) => {
    VersionCacheManager.setAccessToken('outdated');
    await order({ path, status: 401, body: { message: '帳號或密碼錯誤' } });
    await expect(formClient.request(method, path)).rejects.toMatchObject({ status: 401 });
    expect(openPages()).toEqual(['TabPage']);
    expect(VersionCacheManager.accessToken).toBe(tokenLeft);
  });

  // The refused token is the one typed for the test user. Afterwards the tester's own token counts
  // again, and no login page opens.
  it('of a test user leaves the tester signed in', async () => {
    VersionCacheManager.setAccessToken('own');
    SpManager.setString('customUserToken', 'outdated');
    SpManager.setBool('customUserIsOpen', true);
    await expect(formClient.get('v1/user')).rejects.toMatchObject({ status: 401 });
    expect(userInfoManager.token).toBe('own');
    expect(openPages()).toEqual(['TabPage']);
  });

  it('is never replaced by the next user’s in a call that is tried again', async () => {
    VersionCacheManager.setAccessToken('his');
    // The lasting 502 keeps the call from succeeding, so that the user can change between its
    // first try and the next.
    await order({ path: 'v1/user', status: 502, body: {}, times: 'always' });
    const call = formClient.get('v1/user').catch(({ kind }) => kind);
    await vi.waitFor(() => expect(sent).toHaveLength(1));
    void signOut();
    VersionCacheManager.setAccessToken('hers');
    expect(await call).toBe('connection');
    // Comparing the whole list shows that the first try was also the last: nothing went out under
    // "hers".
    expect(sent.map(({ headers }) => headers.get('authorization'))).toEqual(['Bearer his']);
  });

  it('has those ask anew whose calls end with the session', async () => {
    // The transport set above covers only the two clients; this leads other readers of the host to
    // the test platform as well.
    vi.spyOn(EnvConfig, 'host', 'get').mockReturnValue(`${server.address}/`);
    VersionCacheManager.setAccessToken('outdated');
    // The long delay keeps this call open until the refusal of the next one ends the session. The
    // wait for `askAnew` gives up after about a second by default, so the delayed answer can't be
    // what triggers it.
    await order({ path: 'v1/tabs', delay: 5000 });
    const askAnew = vi.fn();
    void formClient.get('v1/tabs').catch(() => whenPlatformIsBack(askAnew));
    await vi.waitFor(() => expect(sent).toHaveLength(1));
    await quietly(formClient.get('v1/user'));
    await vi.waitFor(() => expect(askAnew).toHaveBeenCalledOnce());
  });

  it('does not sign out who has signed in meanwhile', async () => {
    VersionCacheManager.setAccessToken('outdated');
    // The delay leaves time to store the new token after the old one has been sent and before its
    // refusal arrives.
    await order({ path: 'v1/user', delay: 50 });
    const late = quietly(formClient.get('v1/user'));
    await vi.waitFor(() => expect(sent).toHaveLength(1));
    VersionCacheManager.setAccessToken('new');
    await late;
    expect(VersionCacheManager.accessToken).toBe('new');
    expect(openPages()).toEqual(['TabPage']);
  });
});

it.each([
  ['the platform’s words', { status: 422, body: { message: '請輸入內容' } }, '請輸入內容'],
  ['its own after a refusal without words', { status: 500, body: '' }, '請求內容失敗'],
  ['its own after the web page of a hotspot', { body: '<h1>Free Wi-Fi</h1>' }, '請求內容失敗'],
])('says what went wrong in %s', async (_, answer, words) => {
  const show = vi.spyOn(ToastManager, 'show').mockReturnValue();
  await order({ path: 'api/a', ...answer });
  // Without repeats the ordered answer alone decides the outcome. `catch` hands over just the
  // failure, so `tellFailure` falls back on its default words.
  await formClient.get('api/a', { options: { isRepeatable: false } }).catch(tellFailure);
  expect(show.mock.calls.flat()).toEqual([words]);
  show.mockRestore();
});

describe('what the user waits for', () => {
  const isCovered = () => layers.top?.kind === 'dialog';
  // Not repeatable, so an ordered answer meets a single try.
  const code = (bind?: AbortSignal) =>
    formClient.get('api/current_time', { bind, options: { isRepeatable: false } });

  // The empty body is a proper answer, but `toFixed` then fails on the missing time. That error is
  // no `RequestFailure`, so the words given to `send` are shown.
  it.each<[string, Omit<Order, 'path'>, string]>([
    ['refused', { status: 422, body: { message: '太多次了' } }, '太多次了'],
    ['cut off', { body: { time: 1 }, isCut: true }, '發送失敗'],
    ['nonsense', { body: {} }, '發送失敗'],
  ])('uncovers the screen and is told when it is %s', async (_, answer, words) => {
    const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
    await order({ path: 'api/current_time', ...answer });
    const sending = send(async () => `${((await code()).time as number).toFixed()}`, { failed: '發送失敗' });
    expect(isCovered()).toBe(true);
    loadManager.hide(); // as any toast does
    expect(isCovered()).toBe(true);
    // `send` doesn't reject: after a failure it has told the user and gives undefined.
    expect(await sending).toBeUndefined();
    expect(isCovered()).toBe(false);
    expect(toast.mock.calls).toEqual([[words]]);
    toast.mockRestore();
  });

  it('is called off by the back key where that is safe, else waited for', async () => {
    await order({ path: 'api/current_time', delay: 100 });
    // Without `mayStop` the back key changes nothing: the screen stays covered and the answer
    // still arrives.
    const writing = send(() => code());
    await layers.back();
    expect(isCovered()).toBe(true);
    expect(await writing).toHaveProperty('time');

    await order({ path: 'api/current_time', delay: 100 });
    let bind: AbortSignal | undefined;
    // The signal is kept outside so that the test can see it aborted. The cover must go as soon as
    // back is pressed, without waiting for the delayed answer.
    const reading = send((stop) => code((bind = stop)), { mayStop: true });
    await layers.back();
    expect(isCovered()).toBe(false);
    expect(await reading).toBeUndefined();
    expect(bind?.aborted).toBe(true);
  });
});
