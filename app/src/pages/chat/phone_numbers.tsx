/*
 * Hands the contact of the first number to PhoneCallManager; the list must hold at least one.
 */
import { PhoneCallManager } from '../../actions/phone_call_manager';
import type { PhoneNumber } from '../../models/company_model';

export const showPhoneNumbers = ([first]: readonly PhoneNumber[]) =>
  void PhoneCallManager.call(first.contact);
