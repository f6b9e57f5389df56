/*
 * Shows the quotation form as a dialog and leaves its state and steps to a
 * `QuotationDialogController`. Size, region and phone are checked on their own and again on
 * submit, which also needs the terms: either their row is ticked beforehand or the controller
 * asks. Once the request succeeds, the controller closes the layer through the callback it got
 * here and then opens the quotation.
 */
import { phoneDigits, wholeNumber } from '@atrio/basics';
import { u, useLayer } from '@atrio/toolkit';
import { WrapperImage, WrapperTextButton, WrapperTextField } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { showAgreeProtocolDialog } from '../actions/protocol_dialog';
import type { QuotationSource } from '../actions/shell_services';
import { NoticeLink, TermsRow } from '../actions/terms_row';
import css from './quotation_dialog.module.css';
import { QuotationDialogController } from './quotation_dialog_controller';

/** Three answers lead to what a home may cost. */
export const QuotationDialog = observer((source: QuotationSource) => {
  const layer = useLayer();
  // Made once per mount, since the constructor reports the exposure and starts loading the saved
  // answers. It therefore keeps the source and the layer of the first render.
  const [quotation] = useState(
    () => new QuotationDialogController(source, showAgreeProtocolDialog, () => layer?.close()),
  );
  // Only hands React the cleanup, which runs when the dialog goes away.
  useEffect(() => quotation.draft.dispose, [quotation]);
  const { errors } = quotation;
  // The form's own submit event is cancelled, or the browser would load the page anew. Sending
  // goes through the button's `onPressed` alone.
  return (
    <div className={css.dialog}>
      <WrapperImage name="quotation/quotation_form_1" width="100%" alt="3 秒算出裝修報價" />
      <form className={css.card} onSubmit={(event) => event.preventDefault()}>
        <Row error={errors.size}>
          <Field
            aria-label="房屋坪數"
            placeholder="請输入房屋坪數"
            maxLength={3}
            value={quotation.size}
            onChanged={quotation.onSizeInputChanged}
            onBlur={() => quotation.check('size')}
            suffixWidget={<span>坪</span>}
          />
        </Row>
        <Row error={errors.region}>
          <button
            type="button"
            className={css.region}
            data-empty={!quotation.home.regionText || undefined}
            onClick={() => void quotation.onRegionInputTap()}
          >
            {quotation.home.regionText || '請選擇房屋所在地'}
            <WrapperImage name="icon/icon_arrow_down" size={u(28)} />
          </button>
        </Row>
        <Row error={errors.phone}>
          <Field
            aria-label="行動電話"
            placeholder="請輸入行動電話"
            maxLength={10}
            autoComplete="tel-national"
            inputFormatter={phoneDigits}
            value={quotation.phone}
            onChanged={quotation.onPhoneInputChanged}
            onBlur={() => quotation.check('phone')}
          />
        </Row>
        <WrapperTextButton
          text="獲取報價"
          className={css.submit}
          enable={quotation.enableSubmit}
          onPressed={() => void quotation.onSubmitBtnTap()}
        />
        <TermsRow
          label="我已閱讀並同意"
          isAgreed={quotation.agreed}
          onSelected={(isAgreed) => {
            // Ticked, the submit skips the question; unticked again, it asks. Agreeing when asked
            // sets the same field, so the row then shows as ticked.
            quotation.agreed = isAgreed;
          }}
          className={css.terms}
        >
          <NoticeLink notice="terms">服務條款</NoticeLink>、
          <NoticeLink notice="disclaimer">免責聲明</NoticeLink>、
          <NoticeLink notice="privacy">隱私權聲明</NoticeLink>和
          <NoticeLink notice="service">服務說明</NoticeLink>
        </TermsRow>
      </form>
      <button type="button" className={css.close} aria-label="關閉" onClick={() => layer?.close()}>
        <WrapperImage name="common/icon_close_round_2_q" size={u(80)} />
      </button>
    </div>
  );
});

/**
 * A row that is right has an empty text or none yet, and both leave the alert out. Since the
 * element is added only with a message, screen readers can announce it when it appears.
 */
const Row = ({ error, children }: { error?: string; children: ReactNode }) => (
  <div className={css.row}>
    {children}
    {error && <small role="alert">{error}</small>}
  </div>
);

/**
 * A field may bring its own formatter, as the phone does, because the props follow that default.
 * The numeric keyboard and the missing counter come after them and can't be changed from outside.
 */
const Field = (props: ComponentProps<typeof WrapperTextField>) => (
  <WrapperTextField inputFormatter={wholeNumber} {...props} inputMode="numeric" hasCounter={false} />
);
