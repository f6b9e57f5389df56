import { type Layer, RequestFailure } from '@atrio/network';
import { loadManager, routeManager, ToastManager } from '@atrio/toolkit';
import { loginManager } from '../user/login_manager';
import { signOut } from '../user/session';
import { bearer } from './header_layer';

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

/** Leads to the login page when the platform no longer knows the user, and tells of a lost connection. */
export const sessionLayer: Layer = async (request, next) => {
  try {
    return await next(request);
  } catch (failure) {
    if (!(failure instanceof RequestFailure)) throw failure;
    if (failure.kind === 'connection') ToastManager.showInfo('網絡連接異常\n請檢查網絡鏈接');
    if (failure.status !== 401 || request.path === visitorPath) throw failure;
    // The answer to an old token says nothing about who has signed in since.
    if ((failure.request.headers.get('Authorization') ?? '') !== bearer()) throw failure;

    void signOut();
    const isLoginOpen = routeManager.routes.some(({ name }) => name === 'LoginPage');
    if (isLoginOpen || signInPaths.includes(request.path)) throw failure;
    loadManager.hide();
    void loginManager.openLoginPage();
    throw new RequestFailure('cancelled', request);
  }
};
