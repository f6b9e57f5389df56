// The sheets that the page of a company opens.
import { showSheet } from '@atrio/widgets';
import type { ComponentProps } from 'react';
import type { CompanyDetailInfoModel } from '../../models/company_details_model';
import { PhoneCallDialog } from '../../widgets/dialogs';
import { ShareDialog } from '../../widgets/share';
import { AddressDialog } from './address_dialog';

/**
 * The dialog takes a list, so the single number is wrapped in one. The model's flag is a number,
 * and exactly 1 counts as true.
 */
export const showPhoneNumber = ({ number, isOpenPhone }: CompanyDetailInfoModel) =>
  showSheet(<PhoneCallDialog numbers={[number]} isOpenPhone={isOpenPhone === 1} />);

export const showAddresses = (props: ComponentProps<typeof AddressDialog>) =>
  showSheet(<AddressDialog {...props} />, { height: 0.8, radius: 20 });

/**
 * The props are derived from the dialog, so a change to them shows up as a type error at the
 * callers.
 */
export const showShareTargets = (props: ComponentProps<typeof ShareDialog>) =>
  showSheet(<ShareDialog {...props} />, { radius: 12 });
