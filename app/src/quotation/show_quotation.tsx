import { showDialog } from '@atrio/widgets';
import type { QuotationSource } from '../actions/shell_services';
import { fetchCode, send } from '../network';

/** Offers a quotation; `type` says where it was asked for. */
export async function showQuotation(extra: QuotationSource): Promise<void> {
  const code = await send(() => fetchCode('quotation', () => import('./quotation_dialog')), {
    mayStop: true,
  });
  if (code) showDialog(<code.QuotationDialog {...extra} />, { isDismissible: false });
}
