import { observable } from 'mobx';
import type { CodeMedium } from '../../account/one_time_code';
import type { EventType } from '../../statistics/event_type';
import { type EditTextViewProps, emailInput, phoneInput } from '../../widgets/form_input';

/** What tells the two tabs of the login page from each other. */
type Side = {
  tab: string;
  /** How the account is entered. */
  account: Partial<EditTextViewProps> & { placeholder: string };
  /** How a code travels, and how the platform calls a sign-in with one. */
  medium: CodeMedium;
  codeLoginType: string;
  accountEvent: EventType;
  passwordEvent: EventType;
  /** The kind of account in the statistics. */
  loginFrom: string;
};

const sides = {
  user: {
    tab: '用戶登入',
    account: { ...phoneInput, placeholder: '請輸入行動電話' },
    medium: 'sms',
    codeLoginType: 'sms_code',
    accountEvent: 'ZD_SRZH',
    passwordEvent: 'ZD_SRMM',
    loginFrom: '行动电话',
  },
  designer: {
    tab: '設計師登入',
    account: { ...emailInput, placeholder: '請輸入註冊信箱' },
    medium: 'email',
    codeLoginType: 'email_code',
    accountEvent: 'DZ_SJSDR_ZHSRDJ',
    passwordEvent: 'DZ_SJSDR_MMSRDJ',
    loginFrom: '郵箱',
  },
} satisfies Record<string, Side>;

/** One tab of the login page: what has been entered there. */
export class LoginForm {
  readonly side: Side;
  @observable accessor account = '';
  @observable accessor password = '';
  @observable accessor code = '';
  /** With a one-time code, else with a password. */
  @observable accessor isCodeLogin = true;
  /** The terms are ticked. */
  @observable accessor isAgreed = false;

  constructor(readonly kind: keyof typeof sides) {
    this.side = sides[kind];
  }

  get loginType(): string {
    return this.isCodeLogin ? this.side.codeLoginType : 'password';
  }
}
