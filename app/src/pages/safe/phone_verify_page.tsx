/*
 * Takes a phone number and the code sent to it, both kept in the controller, and has them bound by
 * the form's submit or by the button below. Whether the page can be skipped shapes its bar.
 */
import { BasePage } from '@atrio/toolkit';
import { LumoButton, NavBar } from '@atrio/widgets';
import { codeInput, EditTextView, InputForm, phoneInput } from '../../widgets/form_input';
import { PhoneVerifyController } from './phone_verify_controller';
import css from './phone_verify_page.module.css';

/** Binds a phone number to the account. After a sign-in with an outside account it can be skipped. */
export const PhoneVerifyPage = BasePage({
  name: 'PhoneVerifyPage',
  backgroundColor: 'var(--ground)',
  binding: () => new PhoneVerifyController(),
  // A page that can be skipped shows the skip button and no automatic leading one; skipping just
  // pops the page, with nothing bound.
  appBar: (page) => (
    <NavBar
      title="電話驗證"
      automaticallyImplyLeading={!page.canSkip}
      actions={
        page.canSkip && (
          <button type="button" className={css.skip} onClick={() => page.pop()}>
            跳過
          </button>
        )
      }
    />
  ),
  body: (page) => (
    <InputForm className={css.form} onSubmit={page.bindMobile}>
      <EditTextView
        {...phoneInput}
        isRow
        label="行動電話"
        placeholder="請輸入行動電話"
        value={page.phone}
        onChanged={(text) => {
          // Editing the number after its code was found right makes the controller ask the
          // platform again, since its proof joins number and code.
          page.phone = text;
        }}
      />
      <EditTextView
        {...codeInput}
        isRow
        placeholder="請輸入收到的短訊驗證碼"
        value={page.code}
        onChanged={(text) => {
          page.code = text;
        }}
        onSendCode={page.onSendCodeClick}
      />
    </InputForm>
  ),
  bottomBar: (page) => (
    <div className={css.bottom}>
      <LumoButton text="提交" onPressed={page.bindMobile} />
    </div>
  ),
});
