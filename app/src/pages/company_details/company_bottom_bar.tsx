/*
 * Chooses the buttons at the foot of the company page from what CompanyContacts says is offered.
 * Being an observer, it is drawn anew when observable data behind those answers changes.
 */
import { u } from '@atrio/toolkit';
import { LumoButton, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import css from './company_bottom_bar.module.css';
import type { CompanyContacts } from './company_contacts';

/** The ways to reach the company that it offers. */
export const CompanyBottomBar = observer(({ contacts }: { contacts: CompanyContacts }) => {
  const { canChat, canConsult, canCall } = contacts;
  // With no way to reach the company the bar is left out, rather than drawn empty.
  if (!canChat && !canConsult && !canCall) return null;
  // If only the phone is left, it gets the one wide button, with room for the service hours.
  if (!canChat && !canConsult) {
    return (
      <footer className={css.bar}>
        <LumoButton
          text="電話諮詢 （ 服務時間08:00-16:00 ）"
          bgColor="var(--ink)"
          className={css.button}
          onPressed={contacts.onBottomBarPhoneCallTap}
        />
      </footer>
    );
  }
  // Chat or consulting is offered from here on, so the phone shrinks to a small icon button, if it
  // is there at all.
  return (
    <footer className={css.bar}>
      {canCall && (
        <button type="button" className={css.call} onClick={contacts.onBottomBarPhoneCallTap}>
          <WrapperImage name="icon/icon_call" size={u(40)} />
          電話
        </button>
      )}
      {canConsult && (
        <LumoButton text="請設計師聯絡我" className={css.button} onPressed={contacts.onBottomBarConsultTap} />
      )}
      {canChat && (
        <LumoButton
          text="在線諮詢"
          bgColor="#ffa618"
          className={css.button}
          onPressed={contacts.onBottomBarIMTap}
        />
      )}
    </footer>
  );
});
