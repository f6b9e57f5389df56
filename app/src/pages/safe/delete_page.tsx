/*
 * Shows the account to be deleted and takes the code sent to it. The typed text lives in the
 * controller, and both the form's submit and the button in the bottom bar start the deletion
 * there, which asks once more.
 */
import { BasePage } from '@atrio/toolkit';
import { LumoButton, NavBar } from '@atrio/widgets';
import { EditTextView, InputForm, withoutBlanks } from '../../widgets/form_input';
import css from './delete_account.module.css';
import { DeleteController } from './delete_controller';

/** Proves with a one-time code that the account is one's own to delete. */
export const DeletePage = BasePage({
  name: 'DeletePage',
  backgroundColor: 'var(--ground)',
  binding: () => new DeleteController(),
  appBar: () => <NavBar title="驗證身份" />,
  body: (page) => (
    <InputForm className={css.check} onSubmit={page.onDeleteTap}>
      <div className={css.account}>
        <span>{page.isByPhone ? '行動電話' : '郵箱地址'}</span>
        {page.shownAccount}
      </div>
      <EditTextView
        isRow
        type="VerificationCode"
        label="驗證碼"
        placeholder="請輸入驗證碼"
        value={page.code}
        onChanged={(text) => {
          page.code = text;
        }}
        inputFormatter={withoutBlanks}
        inputMode="numeric"
        autoComplete="one-time-code"
        onSendCode={page.onSendTap}
      />
    </InputForm>
  ),
  // The button lies outside the form and so can't count on its submit; it calls the handler
  // itself.
  bottomBar: (page) => (
    <div className={css.bottom}>
      <LumoButton text="確認註銷" onPressed={page.onDeleteTap} />
    </div>
  ),
});
