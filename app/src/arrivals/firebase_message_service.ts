import { SpManager } from '@atrio/cache';
import { logE } from '@atrio/log_wrapper';
import { strict } from '@atrio/network';
import { permissions, push } from '@atrio/plugins';
import { LatestRequest } from '@atrio/toolkit';
import { formClient, whenPlatformIsBack } from '../network';
import { onUserChange, userInfoManager } from '../user';
import { loginManager } from '../user/login_manager';
import { ThirdPartyServices } from './third_party_services';

SpManager.keepSecret('REGID');

/** Whose messages the platform sends here, as far as it has said so; '' for a visitor's. */
let receiver: string | undefined;
const registration = new LatestRequest();

/** Push messages, which open their page when they are tapped. */
export const FirebaseMessageService = {
  async init(): Promise<void> {
    const launchMessage = push.takeLaunchMessage();
    if (launchMessage) void loginManager.left().then(() => ThirdPartyServices.pushOnClick(launchMessage));

    const ask = async () => (await permissions.request('notification')) || logE('獲取通知權限失敗');
    if (!permissions.check()) void loginManager.left().then(ask);
    // Who lets this question pass is offered it again in the settings and in each chat.
    await permissions.notificationsAllowed;
    await push.start(ThirdPartyServices.pushOnClick);
    await FirebaseMessageService.submitFirebaseToken();
  },

  /** Tells the platform who gets messages on this device, until it has understood. */
  async submitFirebaseToken(): Promise<void> {
    const token = await push.getToken();
    if (!token) return;
    SpManager.setString('REGID', token);
    userInfoManager.pushToken = token;
    const { userId } = userInfoManager;
    if (receiver === userId) return;
    receiver = undefined;
    const outcome = await registration.run((bind) =>
      formClient.post('/v1/devices', { params: { device_token: token }, bind }),
    );
    if (outcome === 'superseded') return;
    if ('error' in outcome) whenPlatformIsBack(() => void FirebaseMessageService.submitFirebaseToken());
    else if (strict.int(outcome.answer.status) === 200) receiver = userId;
  },
};

// Else the last member's messages would go on coming here, and the next one's wouldn't.
onUserChange(() => void FirebaseMessageService.submitFirebaseToken());
