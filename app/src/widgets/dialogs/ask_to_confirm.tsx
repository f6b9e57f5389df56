import { CustomAlertDialog, showAnimationDialog } from '@atrio/widgets';

/** Asks before something is lost for good; true only for "確認". */
export async function askToConfirm(question: string): Promise<boolean> {
  const dialog = showAnimationDialog<boolean>(
    <CustomAlertDialog
      content={<span className="fs14 ink3">{question}</span>}
      cancelText="確認"
      cancelColor="red"
      cancelCallback={() => dialog.close(true)}
      confirmText="取消"
      confirmColor="var(--ink3)"
      confirmCallback={() => dialog.close()}
    />,
  );
  return (await dialog.closed) === true;
}
