import { SpManager } from '@atrio/cache';
import { logE } from '@atrio/log_wrapper';
import { strict } from '@atrio/network';
import { permissions, push } from '@atrio/plugins';
import { formClient, quietly } from '../network';
import { userInfoManager } from '../user';
import { ThirdPartyServices } from './third_party_services';

SpManager.keepSecret('REGID');

let needsTokenSubmit = true;

/** Push messages, which open their page when they are tapped. */
export const FirebaseMessageService = {
  async init(): Promise<void> {
    const launchMessage = push.takeLaunchMessage();
    if (launchMessage) ThirdPartyServices.pushOnClick(launchMessage);

    if (!permissions.check() && !(await permissions.request('notification'))) {
      return logE('獲取通知權限失敗');
    }
    await push.start(ThirdPartyServices.pushOnClick);
    await FirebaseMessageService.submitFirebaseToken();
  },

  /** Tells the platform where this device's messages go, until it has understood. */
  async submitFirebaseToken(): Promise<void> {
    const token = await push.getToken();
    if (!token) return;
    SpManager.setString('REGID', token);
    if (!needsTokenSubmit) return;
    userInfoManager.pushToken = token;
    const reply = await quietly(formClient.post('/v1/devices', { params: { device_token: token } }));
    if (strict.int(reply?.status) === 200) needsTokenSubmit = false;
  },
};
