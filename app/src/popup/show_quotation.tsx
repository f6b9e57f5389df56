import { showDialog } from '@atrio/widgets';
import type { PopupExtra } from '../actions/shell_services';
import { send } from '../network';

/** Offers a quotation; `type` says where it was asked for. */
export async function showQuotation(extra: PopupExtra): Promise<void> {
  const code = await send(() => import('./quotation1_dialog'), { mayStop: true });
  if (code) showDialog(<code.Quotation1Dialog {...extra} />, { isDismissible: false });
}
