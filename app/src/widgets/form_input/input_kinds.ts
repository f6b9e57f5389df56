import { digitsOnly, phoneDigits } from '@atrio/basics';
import type { EditTextViewProps } from './edit_text_view';

type Kind = Partial<EditTextViewProps>;

/** Keyboards put a blank after an address that they suggest, and messages into a code that is copied from them. */
export const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** What an `EditTextView` is told to take a mobile number, an e-mail address or a one-time code. */
export const phoneInput = {
  inputFormatter: phoneDigits,
  maxLength: 10,
  inputMode: 'tel',
  autoComplete: 'tel-national',
} satisfies Kind;

export const emailInput = {
  inputFormatter: withoutBlanks,
  maxLength: Number.POSITIVE_INFINITY,
  inputMode: 'email',
  autoComplete: 'email',
} satisfies Kind;

export const codeInput = {
  type: 'VerificationCode',
  label: '驗證碼',
  inputFormatter: digitsOnly,
  inputMode: 'numeric',
  maxLength: 6,
  autoComplete: 'one-time-code',
} satisfies Kind;
