import type { Layer } from '@atrio/toolkit';
import { showDialog } from '@atrio/widgets';
import type { ReactNode } from 'react';
import type { QuotationSource } from '../actions/shell_services';
import { afterStay } from '../ui/free_screen';
import type { PopupItemModel, UpgradePopupModel } from './popup_model';
import { PopupWidget } from './popup_widget';
import { UpgradePopupWidget } from './upgrade_popup_widget';

/**
 * Answers how to show a popup as soon as it can be: it comes with its picture in place, or without one that can't
 * be loaded.
 */
export async function preparePopup(popup: PopupItemModel, source: QuotationSource): Promise<() => Layer> {
  const [body] = await Promise.all([bodyOf(popup, source), isReady(popup)]);
  return () => show(body, popup.isDismissible);
}

/** Only its own buttons close it. */
export function showUpgrade(notice: UpgradePopupModel): Layer {
  const dialog = show(<UpgradePopupWidget notice={notice} />, false);
  dialog.guards.push(() => false);
  return dialog;
}

/** Popups have no name: they don't count as a page that was opened. */
const show = (body: ReactNode, isDismissible: boolean): Layer =>
  showDialog(body, { transition: 'bottom', isDismissible });

async function bodyOf(popup: PopupItemModel, source: QuotationSource): Promise<ReactNode> {
  if (!popup.isQuotation) return <PopupWidget popup={popup} />;
  const { QuotationDialog } = await import('../quotation/quotation_dialog');
  return <QuotationDialog {...source} />;
}

async function isReady({ img_url, delay_seconds }: PopupItemModel): Promise<void> {
  if (img_url) {
    const picture = new Image();
    picture.src = img_url;
    await picture.decode().catch(() => undefined);
  }
  if (delay_seconds > 0) await afterStay(delay_seconds * 1000);
}
