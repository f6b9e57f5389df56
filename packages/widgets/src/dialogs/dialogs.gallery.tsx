/*
 * Gives the gallery a button for each kind of dialog and sheet. The dialogs are opened on tap, not
 * rendered in the demo itself, so they appear as layers just as they do for other callers.
 */
import { showToast, useLayer } from '@atrio/toolkit';
import { useState } from 'react';
import { ask } from './ask';
import { choosePhotoSource } from './choose_photo_source';
import { showDialog, showSheet } from './show_dialog';
import { TextFieldDialog } from './text_field_dialog';

/**
 * Turns an opening function into a component, which is what `demos` holds; what the function
 * returns is ignored.
 */
const opens = (open: () => unknown) => () => (
  <button type="button" style={{ padding: 16 }} onClick={open}>
    打開
  </button>
);

/**
 * `TextFieldDialog` keeps no text of its own and doesn't close after sending, so this wrapper does
 * both. It has to be rendered inside the layer for `useLayer` to find the one to close.
 */
function Writing() {
  const [text, setText] = useState('');
  const layer = useLayer();
  return (
    <TextFieldDialog
      hintText="評論內容請勿留下個人資料"
      text={text}
      onChanged={setText}
      onSend={() => layer?.close()}
    />
  );
}

/**
 * Enough lines to overflow a sheet of 0.7 of the screen, so that the list has something to scroll.
 */
const rows = Array.from({ length: 40 }, (_, i) => `第 ${i + 1} 行`);

export const gallery = {
  title: 'Dialogs',
  demos: {
    'small question': opens(async () => {
      const answer = await ask({
        title: '登入Atrio室內設計',
        content: '現在登入Atrio，回覆訊息才能 正確推播到您的手機唷',
        yes: '登入',
        no: '暫不',
        isSmall: true,
      });
      showToast(String(answer));
    }),
    question: opens(() =>
      ask({ content: '確認刪除\n最近搜尋歷史記錄?', yes: '是', yesColor: '#e94e3c', no: '否' }),
    ),
    'something to know': opens(() =>
      ask({ title: '提示', content: '請開啟定位，以便更好的為您推薦附近的設計公司', yes: '知道了' }),
    ),
    'sheet that asks for a photo': opens(choosePhotoSource),
    'sheet with a long list': opens(() =>
      showSheet(
        <div style={{ overflow: 'auto', padding: 16, lineHeight: 3 }}>
          {rows.map((row) => (
            <p key={row}>{row}</p>
          ))}
        </div>,
        { height: 0.7 },
      ),
    ),
    'line to write on': opens(() => showDialog(<Writing />, { transition: 'fade' })),
  },
};
