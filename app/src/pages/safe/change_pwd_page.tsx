/*
 * Lays out the form for a new password: account, code, and the password twice. Each input takes
 * its look from a shared set of props, and its text and change handler from the controller. The
 * form's submit and the button run the same completion.
 */
import { BasePage } from '@atrio/toolkit';
import { LumoButton, NavBar } from '@atrio/widgets';
import type { EventType } from '../../statistics/event_type';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { codeInput, EditTextView, emailInput, InputForm, phoneInput } from '../../widgets/form_input';
import { ChangePwdController } from './change_pwd_controller';
import css from './change_pwd_page.module.css';

/** Sets a new password, after a one-time code has proved whose account it is. */
export const ChangePwdPage = BasePage({
  name: 'ChangePwdPage',
  binding: () => new ChangePwdController(),
  appBar: () => <NavBar title="修改密碼" />,
  body: (page) => {
    /** Ties an input to its text in the controller, and counts what is typed. */
    const field = (key: 'account' | 'code' | 'password' | 'passwordAgain', event: EventType) => ({
      value: page[key],
      onChanged: (text: string) => {
        // Counted at each change of the text, not once per field.
        FirebaseEvent.add(event);
        page[key] = text;
      },
    });
    return (
      <InputForm className={css.form} onSubmit={page.onCompleteBtnTap}>
        <EditTextView
          {...(page.isByPhone ? phone : email)}
          {...field('account', 'ZM_XDDHSRZF')}
          autoComplete="username" // a password manager keeps the new password for it
        />
        <EditTextView
          {...codeInput}
          icon="icon_code"
          placeholder="請輸入收到的驗證碼"
          {...field('code', 'ZM_YZMSRZF')}
          onSendCode={page.onSendCodeTap}
        />
        <EditTextView {...newPassword} label="設置密碼" {...field('password', 'MZ_XMMSRZF')} />
        <EditTextView {...newPassword} label="再次輸入密碼" {...field('passwordAgain', 'MZ_XMMSRZF2')} />
        <LumoButton className={css.complete} text="完成" onPressed={page.onCompleteBtnTap} />
      </InputForm>
    );
  },
});

/**
 * The entries after the spread replace those of the same name in phoneInput; the page adds value
 * and handler later still.
 */
const phone = {
  ...phoneInput,
  label: '行動電話',
  icon: 'icon_telephone',
  placeholder: '請輸入註冊時的電話',
};

const email = {
  ...emailInput,
  label: '註冊信箱',
  icon: 'icon_account',
  placeholder: '請輸入註冊時的信箱',
};

/**
 * Shared by both password inputs, which differ in label and text. The const assertion keeps the
 * type a literal instead of a string, and new-password asks the browser for a new password rather
 * than the stored one.
 */
const newPassword = {
  type: 'Password',
  icon: 'icon_password',
  placeholder: '請輸入新密碼',
  autoComplete: 'new-password',
} as const;
