import { CustomAlertDialog, showXDialog } from '@atrio/widgets';

/** Says why nothing nearby can be offered; settles when the user has closed it. */
export function showLocationAlert(message: string): Promise<unknown> {
  const alert = showXDialog(
    <CustomAlertDialog
      title="提示"
      content={message}
      isSingleBtn
      confirmText="知道了"
      confirmCallback={() => alert.close()}
    />,
  );
  return alert.closed;
}
