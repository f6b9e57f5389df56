import { clock } from '@atrio/basics';
import { isJsonMap } from '@atrio/network';
import { type Layer, layers } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import type { QuotationSource } from '../actions/shell_services';
import { jsonClient } from '../network';
import { currentTab } from '../ui/current_tab';
import { whenScreenIsFree } from '../ui/free_screen';
import { returnLocation } from '../ui/route_map';
import type { RoutePageName } from '../ui/route_page_name';
import { userInfoManager } from '../user';
import { PopupItemModel, UpgradePopupModel } from './popup_model';
import { type Arrival, PopupRules } from './popup_rules';
import { PopupWidget } from './popup_widget';
import { UpgradePopupWidget } from './upgrade_popup_widget';

const home = 100;
/** Between a popup and the next one. */
const pause = 300;

/** Shows the popups that the platform has for each page, one at a time. */
export class PopupManager {
  private readonly rules = new PopupRules();
  private loading?: Promise<unknown>;
  private upgradeModel?: UpgradePopupModel;
  private upgradeShown = false;
  /** Pages whose next popup is on its way or open. */
  private readonly busy = new Set<string>();

  /** The page in front came before this service; what it would have asked for is shown now. */
  start(): void {
    void this.showAtLocation(currentLocation());
  }

  async showAtLocation(
    location: number,
    { extra = {}, ...arrival }: Arrival & { extra?: QuotationSource } = {},
  ): Promise<void> {
    this.loading ??= Promise.all([this.loadUpgradePopupData(), this.loadPopupData()]);
    await this.loading;
    const page = pageInFront();
    if (!location || currentLocation() !== location || this.busy.has(page)) return;

    this.busy.add(page);
    // Whoever has gone on meanwhile isn't followed.
    const here: Here = (show) => whenScreenIsFree(() => (pageInFront() === page ? show() : undefined));
    const wasShown =
      (await here(() => this.showUpgrade(location))) ||
      (await this.showPopup(location, arrival, extra, here));
    this.busy.delete(page);
    if (wasShown) clock.after(pause, () => void this.showAtLocation(location, { extra, showAgain: true }));
  }

  /** Settles when the popup has been closed; false when there was none to show. */
  private async showPopup(location: number, arrival: Arrival, extra: QuotationSource, here: Here) {
    const popup = await here(() => this.rules.choose(location, arrival));
    if (!popup) return false;
    const [body] = await Promise.all([bodyOf(popup, extra), isReady(popup)]);
    return here(async () => {
      await showDialog(body, popup.isDismissible).closed;
      this.rules.addShowList(popup);
      return true;
    });
  }

  /** Comes before all popups, once a run. */
  private async showUpgrade(location: number) {
    const notice = this.upgradeModel;
    if (location !== home || this.upgradeShown || !notice?.is_remind_upgrade) return false;
    const dialog = showDialog(<UpgradePopupWidget notice={notice} />, false);
    dialog.guards.push(() => false);
    await dialog.closed;
    this.upgradeShown = true;
    return true;
  }

  private loadPopupData() {
    return jsonClient.get('api/popboxs/customize', {
      onSuccess: ({ data }) => {
        const popups = isJsonMap(data) && Array.isArray(data.popboxs) ? data.popboxs : [];
        this.rules.popups = popups.filter(isJsonMap).map((popup) => new PopupItemModel(popup));
      },
    });
  }

  private loadUpgradePopupData() {
    return jsonClient.get('/v1/upgrade_info', {
      onSuccess: (reply) => {
        const notice = new UpgradePopupModel(reply);
        if (notice.id) this.upgradeModel = notice;
      },
    });
  }
}

export const popupManager = new PopupManager();

/** Shows something if the page it is for is still in front. */
type Here = <Result>(show: () => Result) => Promise<Awaited<Result> | undefined>;

const tabPages: RoutePageName[] = ['HomePage', 'CategoryListPage', 'CompanyListPage'];

/** Dialogs aside. */
const currentPage = () => layers.open.findLast(({ kind }) => kind === 'page');

/** The location of what the user sees; 0 when it has none. */
function currentLocation(): number {
  const name = currentPage()?.name;
  if (name !== 'TabPage') return returnLocation(name);
  const isDesigner = userInfoManager.role === 'Designer';
  const page = [...tabPages, isDesigner ? 'DesignerPage' : 'InspirationSetPage', 'UserPage'];
  return returnLocation(page[currentTab.index]);
}

/** Tells this very page from another work or company at the same location. */
const pageInFront = () => `${currentPage()?.id} ${currentLocation()}`;

/** Popups have no name: they don't count as a page that was opened. */
const showDialog = (body: ReactNode, isDismissible: boolean): Layer =>
  layers.show(() => body, { kind: 'dialog', transition: 'bottom', isDismissible });

async function bodyOf(popup: PopupItemModel, extra: QuotationSource): Promise<ReactNode> {
  if (!popup.isQuotation) return <PopupWidget popup={popup} />;
  const { QuotationDialog } = await import('../quotation/quotation_dialog');
  const source = popup.location === home ? { type: 'before_quoted_price_index_page_popbox' } : extra;
  return <QuotationDialog {...source} />;
}

/** The popup comes with its picture in place, or without one that can't be loaded. */
async function isReady({ img_url, delay_seconds }: PopupItemModel): Promise<void> {
  if (img_url) {
    const picture = new Image();
    picture.src = img_url;
    await picture.decode().catch(() => undefined);
  }
  if (delay_seconds > 0) await clock.wait(delay_seconds * 1000);
}
