/*
 * Drives the handlers of the login controller against a test ground that records requests and open
 * pages and can be told how to answer. Before each test the user is signed out, the ground reset
 * and a login page opened, with `onTap` as the action that waits for the sign-in. Session, pages,
 * ground and `login` are shared by all tests, so each relies on that preparation.
 */
import type { Order } from '@atrio/platform';
import { testAccounts } from '@atrio/platform/test_settings';
import { outsideSignIn } from '@atrio/plugins';
import { type Layer, layers, PageScope, routeManager, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { bringHomesAlong } from '../../account/begin_session';
import { decorationDataManager } from '../../models/decoration_data';
import { onSignOut, onUserChange, signOut, userInfoManager, VersionCacheManager } from '../../user';
import { loginManager } from '../../user/login_manager';
import { LoginController } from './login_controller';

const { homeOwner, designer } = testAccounts;
const ground = await startGround();
/**
 * Without the leading slash, paths compare alike however the caller wrote them.
 */
const sent = () => ground.sent.map(({ path }) => path.replace(/^\//, ''));
/**
 * Clearing the mocks between tests drops the recorded calls but keeps this replacement, so no test
 * shows a real toast.
 */
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

const onTap = vi.fn();
let login: LoginController;
beforeEach(async () => {
  // The session lives in modules, not in the controller, so the user of the last test would still
  // be there.
  await signOut();
  await ground.standIn('reset', {});
  vi.clearAllMocks();
  routeManager.pop('TabPage');
  // Gives callbacks already queued, such as the close handler in `openController`, a turn before
  // the next page opens.
  await Promise.resolve();
  loginManager.jumpLogin(onTap);
  login = openController();
  // Comes last, so that requests of the preparation don't count in a test.
  ground.sent.length = 0;
});

/** As the page does when it is drawn. */
function openController(): LoginController {
  const layer = layers.top as Layer;
  const scope = new PageScope(layer.arguments, layer);
  // The callback names `controller` before its declaration; that works because a promise callback
  // runs only after this function has gone on to set it.
  void layer.closed.then(() => {
    controller.onClose();
    scope.dispose();
  });
  const controller = scope.make(() => new LoginController());
  return controller;
}

/**
 * Kind 0 is the home owner's form and 1 the designer's. A form starts with a one-time code and
 * unticked terms, so both are changed here.
 */
function enter(kind: 0 | 1, account: string, password: string) {
  const form = login.forms[kind];
  Object.assign(form, { account, password, isCodeLogin: false, isAgreed: true });
  return login.onLoginBtnClick(form);
}

it('signs a home owner in, step by step, and then does what was tapped', async () => {
  // The check sits inside the listener to see the state at the moment of the call: the user must
  // be complete by then.
  const told = vi.fn(() => expect(userInfoManager).toMatchObject({ isLogin: true, userId: '1001' }));
  const stop = onUserChange(told);
  await enter(0, homeOwner.mobile, homeOwner.password);
  // The order counts too: first the token, then the user it belongs to, and only then what a
  // visitor has gathered.
  expect(sent()).toEqual([
    'v1/authorizations',
    'v1/user',
    'api/newUserProfilesSync',
    'api/newUserProfiles',
    'v1/new_albums_sync',
  ]);
  expect(told).toHaveBeenCalledTimes(1);
  stop();
  expect(ground.pages).toEqual(['TabPage']);
  // The tapped action may run a little after the sign-in has settled, so it is waited for.
  await vi.waitFor(() => expect(onTap).toHaveBeenCalledTimes(1));
});

it.each([
  [
    'later where that fails at the sign-in, and once',
    500,
    ['api/newUserProfilesSync', 'api/newUserProfiles'],
  ],
  ['no more once that was refused', 422, []],
])('brings the homes of a visitor along %s', async (_, status, calls) => {
  await ground.order({ path: 'api/newUserProfilesSync', status });
  await enter(0, homeOwner.mobile, homeOwner.password);
  // Drops the requests of the sign-in itself, which included the failed sync; only later tries are
  // to be counted.
  ground.sent.length = 0;
  // After a 500 the first round sends the sync again and the second sends nothing, so each path is
  // expected once. After a 422 neither round sends anything.
  for (const _ of ['a connection', 'another one']) await bringHomesAlong();
  expect(sent()).toEqual(calls);
});

it('signs a designer in, who has no profiles or boards to bring along', async () => {
  await enter(1, designer.email, designer.password);
  expect(userInfoManager).toMatchObject({ userId: '2001', role: 'Designer' });
  expect(sent()).not.toContain('api/newUserProfilesSync');
  expect(sent()).not.toContain('v1/new_albums_sync');
});

it('offers a phone number to who comes with an outside account', async () => {
  const signedIn = await ground.standIn('sign_in/google', {
    name: '林雅婷',
    email: 'yating.lin@example.com',
  });
  // Without a match this is undefined, the controller reports a failed sign-in, and the check of
  // the pages below fails.
  const token = /"token":"([^"]+)"/.exec(signedIn)?.[1];
  vi.spyOn(outsideSignIn, 'signIn').mockResolvedValue(token);
  // Signing in with an outside account looks at the tick of the first form.
  login.onCheckBoxSelected(login.forms[0], true);
  await login.onOutsideLoginBtnClick('google');
  // The login page is gone from below the phone page, so going back from there leads to the tabs.
  expect(ground.pages).toEqual(['TabPage', 'PhoneVerifyPage']);
  expect(userInfoManager.regType).toBe('google');
});

it.each<[string, Order[], string]>([
  ['a wrong password', [], '帳號或密碼不正確'],
  [
    'a user that can’t be loaded',
    [
      { path: 'v1/authorizations', body: { access_token: 'x' } },
      { path: 'v1/user', status: 500, body: { message: '維護中' } },
    ],
    '維護中',
  ],
  [
    'answers that break off',
    [{ path: 'v1/authorizations', body: { access_token: 'x' }, isCut: true, times: 'always' }],
    '登入失敗，網絡錯誤',
  ],
  [
    'a token taken back at once',
    [
      { path: 'v1/authorizations', body: { access_token: 'x' } },
      { path: 'v1/user', body: { user_id: 5 } },
    ],
    '登入失敗，網絡錯誤',
  ],
])('tells of %s, and leaves nobody signed in', async (_, orders, message) => {
  // The first case orders nothing: there the ground itself turns the wrong password down.
  for (const next of orders) await ground.order(next);
  await enter(0, homeOwner.mobile, 'wrong');
  expect(toast).toHaveBeenLastCalledWith(message);
  expect(VersionCacheManager.accessToken).toBe('');
  expect(ground.pages).toEqual(['TabPage', 'LoginPage']);
  expect(onTap).not.toHaveBeenCalled();
  // A failed try keeps the page and its form, so the account need not be typed again.
  expect(login.forms[0].account).toBe(homeOwner.mobile);
});

it('goes on with the token that a one-time code has brought, and keeps what visitors have until then', async () => {
  const cleaned = vi.fn();
  const stop = onSignOut(cleaned);
  // The form is left at its default, the one-time code, so the login sends the code that is filled
  // in below.
  const [form] = login.forms;
  Object.assign(form, { account: homeOwner.mobile, isAgreed: true });
  await login.onSendCodeClick(form);
  form.code = (await ground.standIn('codes'))[0].code;
  // Fails the first two of three tries, after the code has already been traded for a token.
  await ground.order({ path: 'v1/user', status: 500, times: 2 });
  for (const isIn of [false, false, true]) {
    await login.onLoginBtnClick(form);
    expect(userInfoManager.isLogin).toBe(isIn);
  }
  // Three tries, one request: the credentials stay the same, so the later two find the token kept
  // under them.
  expect(sent().filter((path) => path === 'v1/authorizations')).toHaveLength(1);
  expect(cleaned).not.toHaveBeenCalled();
  stop();
});

it('calls a sign-in off when the page closes in the middle of it', async () => {
  // Holds the user back long enough for the page to close while the token is set but the sign-in
  // is unfinished.
  await ground.order({ path: 'v1/user', delay: 100 });
  const signingIn = enter(0, homeOwner.mobile, homeOwner.password);
  await vi.waitFor(() => expect(userInfoManager.isLogin).toBe(true));
  login.onBackClick();
  // It must settle without throwing: calling a sign-in off is no error to the caller.
  await signingIn;
  await vi.waitFor(() => expect(userInfoManager.isLogin).toBe(false));
  expect(ground.pages).toEqual(['TabPage']);
  expect(userInfoManager.userId).toBe('');
  expect(onTap).not.toHaveBeenCalled();
});

it('opens one page for two quick taps, and does the tapped thing once', async () => {
  const second = vi.fn();
  // The first call was made in the preparation. This one opens no second page, but its action
  // takes the place of `onTap`.
  loginManager.jumpLogin(second);
  expect(ground.pages).toEqual(['TabPage', 'LoginPage']);
  await enter(0, homeOwner.mobile, homeOwner.password);
  await vi.waitFor(() => expect(second).toHaveBeenCalledTimes(1));
  expect(onTap).not.toHaveBeenCalled();
});

it('sends nothing before the terms are ticked, and no code to half a number', async () => {
  const [user] = login.forms;
  void login.onLoginBtnClick(user);
  await login.onOutsideLoginBtnClick('facebook');
  expect(login.showServiceNotice).toBe(true);
  // Nine digits, one short of a mobile number.
  user.account = '091234567';
  expect(await login.onSendCodeClick(user)).toBe(false);
  expect(toast).toHaveBeenCalledWith('請輸入正確的行動電話');
  // Checked before the valid number below, which does send a request.
  expect(sent()).toEqual([]);

  user.account = homeOwner.mobile;
  expect(await login.onSendCodeClick(user)).toBe(true);
  // A second request right after the first gives false, though the number is valid.
  expect(await login.onSendCodeClick(user)).toBe(false);
  login.onCheckBoxSelected(user, true);
  expect(login.showServiceNotice).toBe(false);
});

it('forgets the profiles of who has signed out', async () => {
  await enter(0, homeOwner.mobile, homeOwner.password);
  // Makes sure that there is something to forget; otherwise the last check would prove nothing.
  expect(decorationDataManager.items.length).toBeGreaterThan(0);
  await signOut();
  expect(decorationDataManager.items).toEqual([]);
});
