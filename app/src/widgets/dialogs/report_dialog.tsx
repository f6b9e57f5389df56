import { CustomAlertDialog, showXDialog } from '@atrio/widgets';

/** Asks before something is reported, which also hides it from the user. */
export const ReportDialog = {
  /** Whether the user wants to; the dialog is gone by then. */
  async show(): Promise<boolean> {
    const dialog = showXDialog<boolean>(
      <CustomAlertDialog
        content={'舉報後會為你屏蔽相關信息\n是否確認舉報?'}
        cancelText="取消"
        cancelColor="#666"
        confirmText="確定"
        confirmColor="#e94e3c"
        confirmCallback={() => dialog.close(true)}
        insetPadding="24px 60px"
      />,
    );
    return (await dialog.closed) === true;
  },
};
