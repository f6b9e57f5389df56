/*
 * Lays two things over a company's page: a picture button that asks for a quotation, and a chat
 * tip. Both draw on the same contacts, which supply the tap handlers and, for the tip, the flags
 * that decide whether it shows and where its arrow sits.
 */
import { u } from '@atrio/toolkit';
import { CloseButton, Floats, ItemAppear, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { CompanyDetailInfoModel } from '../../models/company_details_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { BubblePainter } from '../../widgets/common/bubble_painter';
import type { CompanyContacts } from './company_contacts';
import type { CompanyDetailsController } from './company_details_controller';
import css from './company_floats.module.css';

type Props = { contacts: CompanyContacts };

export const CompanyFloats = observer(
  ({ company: { contacts, info } }: { company: CompanyDetailsController }) => (
    <Floats>
      <FloatQuotation contacts={contacts} />
      <ImTip contacts={contacts} info={info} />
    </Floats>
  ),
);

const FloatQuotation = ({ contacts }: Props) => (
  <ItemAppear
    item={contacts}
    className={css.quotation}
    onAppear={() => FirebaseEventV2.companyDetailElementExpose('算我家報價_懸浮')}
  >
    <button type="button" aria-label="算我家報價" onClick={contacts.onFloatQuotationTap}>
      <WrapperImage name="quotation/quotation_float" width={u(150)} />
    </button>
  </ItemAppear>
);

/** Invites to a chat, and points at the button for it. */
const ImTip = observer(({ contacts, info }: Props & { info: CompanyDetailInfoModel }) => {
  // Three things must hold at once: chat is possible, the tip is still visible, and there is text
  // for it. An empty text counts as none, so no bare bubble appears.
  if (!contacts.canChat || !contacts.imTipVisible || !info.imTip) return null;
  return (
    <div className={css.tip}>
      <CompanyLogo url={info.logoUrl} size={96} />
      <p>{info.imTip}</p>
      <CloseButton className={css.close} size={20} color="var(--ink3)" onTap={contacts.hideImTip} />
      <BubblePainter offset={arrowOffset(contacts)} />
    </div>
  );
});

/** In units from the tip's left edge, which stands 32 from the screen's. */
function arrowOffset({ canCall, canConsult }: CompanyContacts): number {
  // Counted back from 750: with calling 750 - 210 - 32 = 508, without it 468.
  if (canConsult) return 750 - (canCall ? 210 : 250) - 32;
  // Counted back from the middle, 375: with calling 343, without it 293.
  return 375 - (canCall ? 0 : 50) - 32;
}
