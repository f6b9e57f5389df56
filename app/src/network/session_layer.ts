import { type Layer, RequestFailure } from '@atrio/network';
import { loadManager, ToastManager } from '@atrio/toolkit';
import { loginManager } from '../user/login_manager';
import { onSignOut, signOut } from '../user/session';
import { userInfoManager } from '../user/user_info_manager';
import { ascii } from './header_layer';
import { noteCutOff } from './platform_outage';

/** A refusal here is an answer about the account being entered or left; the caller shows it. */
const signInPaths = [
  'v1/authorizations',
  'v1/authorizations/current',
  'v1/socials/apple/authorizations',
  'v1/socials/facebook/authorizations',
  'v1/socials/google/authorizations',
];
/** Asked by visitors too. */
const visitorPath = 'v1/app_usercenter_index';

/** '' while nobody is signed in. */
const bearer = () => (userInfoManager.token ? `Bearer ${ascii(userInfoManager.token)}` : '');

let session = new AbortController();
onSignOut(() => {
  session.abort();
  session = new AbortController();
});

/**
 * A call belongs to the user who began it, with all its tries, and ends with the session. Leads to the login page
 * when the platform no longer knows the user, and tells of a lost connection.
 */
export const sessionLayer: Layer = async (given, next) => {
  const headers = new Headers(given.headers);
  const request = { ...given, headers };
  const { signal } = session;
  if (bearer()) {
    headers.set('Authorization', bearer());
    request.signal = given.signal ? AbortSignal.any([given.signal, signal]) : signal;
  }
  try {
    return await next(request);
  } catch (failure) {
    if (!(failure instanceof RequestFailure)) throw failure;
    // Whoever still waits asks anew; a cancelled call would leave them waiting.
    if (failure.kind === 'cancelled' && signal.aborted) {
      noteCutOff();
      throw new RequestFailure('connection', given);
    }
    if (failure.kind === 'connection') ToastManager.showInfo('網絡連接異常\n請檢查網絡鏈接');
    if (failure.status !== 401 || request.path === visitorPath) throw failure;
    // The answer to an old token says nothing about who has signed in since.
    if ((headers.get('Authorization') ?? '') !== bearer()) throw failure;

    void signOut();
    // Where a test user has left, the tester is there again.
    const isNobodyMissed = userInfoManager.isLogin || loginManager.isInFront;
    if (isNobodyMissed || signInPaths.includes(request.path)) throw failure;
    loadManager.hide();
    void loginManager.openLoginPage();
    throw new RequestFailure('cancelled', request);
  }
};
