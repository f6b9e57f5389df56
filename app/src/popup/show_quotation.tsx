import { showXDialog } from '@atrio/widgets';
import type { PopupExtra } from '../actions/shell_services';

/** Offers a quotation; `type` says where it was asked for. */
export async function showQuotation(extra: PopupExtra): Promise<void> {
  const { QuotationPopup } = await import('./quotation_popup');
  showXDialog(<QuotationPopup {...extra} />, { barrierDismissible: true });
}
