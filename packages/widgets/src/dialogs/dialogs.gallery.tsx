import { showToast } from '@atrio/toolkit';
import { AlertManager } from './alert_manager';
import { CustomAlertDialog } from './custom_alert_dialog';
import {
  showAnimationDialog,
  showBottomDialog,
  showBottomDialogLimitHeight,
  showXDialog,
} from './dialog_ext';
import { PickerDialog } from './picker_dialog';
import { TextFieldDialog } from './text_field_dialog';

const opens = (open: () => unknown) => () => (
  <button type="button" style={{ padding: 16 }} onClick={open}>
    打開
  </button>
);

const rows = Array.from({ length: 40 }, (_, i) => `第 ${i + 1} 行`);

export const gallery = {
  title: 'Dialogs',
  demos: {
    'alert with two actions': opens(async () => {
      const answer = await AlertManager.show({
        title: '登入Atrio室內設計',
        message: '現在登入Atrio，回覆訊息才能 正確推播到您的手機唷',
        confirmText: '登入',
        cancelText: '暫不',
      });
      showToast(String(answer));
    }),
    'dialog with two buttons': opens(() => {
      const dialog = showAnimationDialog(
        <CustomAlertDialog
          content={'確認刪除\n最近搜尋歷史記錄?'}
          confirmText="是"
          confirmColor="#e94e3c"
          confirmCallback={() => dialog.close()}
        />,
      );
    }),
    'dialog with a title and one button': opens(() => {
      const dialog = showXDialog(
        <CustomAlertDialog
          title="提示"
          content="請開啟定位，以便更好的為您推薦附近的設計公司"
          isSingleBtn
          confirmText="知道了"
          confirmCallback={() => dialog.close()}
        />,
      );
    }),
    'sheet that asks for a photo': opens(() => {
      const sheet = showBottomDialog(<PickerDialog onSelect={() => sheet.close()} />, { radius: 0 });
    }),
    'sheet with a long list': opens(() =>
      showBottomDialogLimitHeight(
        0.7,
        <div style={{ overflow: 'auto', padding: 16, lineHeight: 3 }}>
          {rows.map((row) => (
            <p key={row}>{row}</p>
          ))}
        </div>,
      ),
    ),
    'line to write on': opens(() => {
      const dialog = showAnimationDialog(
        <TextFieldDialog hintText="評論內容請勿留下個人資料" onSend={() => dialog.close()} />,
        { transitionType: 'fade' },
      );
    }),
  },
};
