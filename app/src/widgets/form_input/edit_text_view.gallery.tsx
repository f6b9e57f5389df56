/*
 * Shows `EditTextView` as account, password and code input, the last both boxed and as a row. Each
 * goes through `Demo`, which keeps the text, since the view only shows the `value` it is given.
 */
import { useState } from 'react';
import type { Gallery } from '../../gallery/gallery';
import { EditTextView, type EditTextViewProps } from './edit_text_view';
import { codeInput } from './input_kinds';

const Demo = (props: Omit<EditTextViewProps, 'value' | 'onChanged'>) => {
  const [text, setText] = useState('');
  return <EditTextView {...props} value={text} onChanged={setText} />;
};

const code = {
  ...codeInput,
  placeholder: '請輸入收到的驗證碼',
  // Sends nothing, but `true` is enough to start the countdown on the button.
  onSendCode: async () => true,
} as const;

export const gallery: Gallery = {
  title: 'EditTextView',
  demos: {
    account: () => <Demo label="帳號" icon="icon_account" iconSize={27} placeholder="請輸入行動電話" />,
    password: () => <Demo type="Password" label="密碼" icon="icon_password" placeholder="請輸入密碼" />,
    'code, boxed': () => <Demo {...code} icon="icon_code" />,
    'code, in a row': () => <Demo {...code} isRow />,
  },
};
