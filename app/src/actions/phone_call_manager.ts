import { dialer, permissions, systemSettings } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { userInfoManager } from '../user';

export const PhoneCallManager = {
  /** Calls a company, if it has a phone service and the user is no designer. */
  async call(phone: string, { isOpenPhone = true } = {}): Promise<void> {
    if (!isOpenPhone) ToastManager.show('暫不支援電話服務');
    else if (userInfoManager.role === 'Designer') ToastManager.show('當前帳號不支援該功能');
    else await this.nowCall(phone);
  },

  /** An extension, after a "轉", is dialled after a pause. */
  async nowCall(phone: string): Promise<void> {
    if (await permissions.request('phone')) {
      dialer.call(phone.replace(/\s*轉\s*/g, ','));
    } else {
      ToastManager.show('獲取撥號權限失敗');
      systemSettings.open();
    }
  },
};
