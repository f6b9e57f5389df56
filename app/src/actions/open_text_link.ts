import { isDigit } from '@atrio/basics';
import { PhoneCallManager } from './phone_call_manager';
import { WebViewEntrance } from './web_view_entrance';

/** Follows a link in a text of the platform. A number with anything but digits in it isn't called. */
export function openTextLink(address: string): void {
  const [, phone] = /^tel:(.*)$/.exec(address) ?? [];
  if (phone === undefined) WebViewEntrance.jump(address, true);
  else if (isDigit(phone)) void PhoneCallManager.call(phone);
}
