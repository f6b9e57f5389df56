/*
 * Lists a company's numbers as buttons above one that closes the sheet. A tap passes the number
 * and `isOpenPhone` on to `PhoneCallManager`; a company that takes no calls still has its numbers
 * listed here.
 */
import { u, useLayer } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import type { PhoneNumber } from '../../models/company_model';
import css from './phone_call_dialog.module.css';

type PhoneCallDialogProps = {
  numbers: readonly PhoneNumber[];
  /** Whether the company takes calls. */
  isOpenPhone: boolean;
};

/** A sheet with the numbers of a company; it stays open, for another try. */
export function PhoneCallDialog({ numbers, isOpenPhone }: PhoneCallDialogProps) {
  // Outside a layer there may be none, and then "取消" does nothing.
  const layer = useLayer();
  // What is shown differs from what is called: "1234,56" reads "1234 轉 56", while the call gets
  // the text with its comma. Just the first comma is replaced.
  return (
    <div className={css.sheet}>
      <ul className={css.numbers}>
        {numbers.map(({ id, contact, telType }) => (
          <li key={`${id} ${contact}`}>
            <button
              type="button"
              className={`${css.button} brand`}
              onClick={() => PhoneCallManager.call(contact, { isOpenPhone })}
            >
              <WrapperImage name={`icon/icon_contact_${telType === 'tel' ? 'tel' : 'mobile'}`} size={u(40)} />
              {contact.replace(',', ' 轉 ')}
            </button>
          </li>
        ))}
      </ul>
      <button type="button" className={css.button} onClick={() => layer?.close()}>
        取消
      </button>
    </div>
  );
}
