/*
 * Draws one tab of the login page from its `form` and writes what is typed straight back into it.
 * Code and password fields are both mounted all the time; `isCodeLogin` decides which is in reach,
 * and the other is inert. Sending a code, ticking the terms and signing in go through the
 * controller, which also holds the notice that asks for the tick.
 */
import { hideKeyboard } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { flushSync } from 'react-dom';
import { NoticeLink, TermsRow } from '../../actions/terms_row';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { besideField, codeInput, EditTextView, InputForm } from '../../widgets/form_input';
import css from './account_login.module.css';
import type { LoginController } from './login_controller';
import type { LoginForm } from './login_form';

type AccountLoginProps = { login: LoginController; form: LoginForm };

/** The form of either tab: an account with a one-time code or a password. */
export const AccountLogin = observer(({ login, form }: AccountLoginProps) => {
  // Read while drawing, so a change of `isCodeLogin` draws the form anew, and `switchWay` holds
  // the value of the last drawing.
  const { side, isCodeLogin } = form;
  const isUser = form.kind === 'user';
  const code = useRef<HTMLInputElement>(null);
  const password = useRef<HTMLInputElement>(null);

  const switchWay = () => {
    // Named by the state before the switch: with a code login, `code` is shown and `password` is
    // hidden, and the switch turns that round.
    const [shown, hidden] = isCodeLogin ? [code, password] : [password, code];
    // Must be asked before the switch, since a field that becomes inert loses the focus.
    const hasFocus = document.activeElement === shown.current;
    // The new state has to be in the DOM before the focus moves: the other field is inert until
    // then and would not take it.
    flushSync(() => {
      form.isCodeLogin = !isCodeLogin;
    });
    // Home owners see the whole form again; designers go on typing.
    if (isUser) hideKeyboard();
    else if (hasFocus) hidden.current?.focus({ preventScroll: true });
  };

  // The button below is of type submit, so it and the Enter key end in the same handler.
  return (
    <InputForm className={css.form} onSubmit={() => void login.onLoginBtnClick(form)}>
      <EditTextView
        label="帳號"
        icon="icon_account"
        iconSize={27}
        {...side.account}
        {...(!isCodeLogin && { autoComplete: 'username' })} // for password managers
        value={form.account}
        onChanged={(text) => {
          form.account = text;
        }}
        onTap={() => FirebaseEvent.add(side.accountEvent)}
      />
      <div className={css.ways}>
        <div className={css.track} data-way={isCodeLogin ? 'code' : 'password'}>
          <div inert={!isCodeLogin}>
            <EditTextView
              ref={code}
              {...codeInput}
              icon="icon_code"
              placeholder="請輸入收到的驗證碼"
              value={form.code}
              onChanged={(text) => {
                // Code and password have a field each in the form, so a switch to the other way
                // and back loses neither.
                form.code = text;
              }}
              onSendCode={() => login.onSendCodeClick(form)}
            />
          </div>
          <div inert={isCodeLogin}>
            <EditTextView
              ref={password}
              type="Password"
              label="密碼"
              icon="icon_password"
              placeholder="請輸入密碼"
              value={form.password}
              onChanged={(text) => {
                form.password = text;
              }}
              autoComplete="current-password"
              onTap={() => FirebaseEvent.add(side.passwordEvent)}
            />
          </div>
        </div>
      </div>
      <div className={css.between}>
        {login.showServiceNotice && (
          <span className={css.notice} role="alert">
            請勾選
          </span>
        )}
        <button type="button" className={css.way} {...besideField(switchWay)}>
          {isCodeLogin ? '帳號密碼登入' : '驗證碼登入'}
        </button>
      </div>
      <Terms login={login} form={form} />
      <button type="submit" className={css.submit} data-ready={form.isAgreed || undefined}>
        登入
      </button>
    </InputForm>
  );
});

/**
 * The tick goes through the controller, not straight into the form, because the notice has to
 * follow it: ticking hides it, unticking shows it.
 */
const Terms = observer(({ login, form }: AccountLoginProps) => (
  <TermsRow
    label="我已仔細閱讀並同意"
    isAgreed={form.isAgreed}
    onSelected={(isAgreed) => login.onCheckBoxSelected(form, isAgreed)}
  >
    <NoticeLink notice="terms">「服務條款」</NoticeLink>
    <NoticeLink notice="disclaimer">「免責聲明」</NoticeLink>
    <NoticeLink notice="privacy">「隱私權聲明」</NoticeLink>
    等所載內容及其相關規定
  </TermsRow>
));
