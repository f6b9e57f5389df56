import { clock } from '@atrio/basics';
import { toList, toMap } from '@atrio/network';
import { layers } from '@atrio/toolkit';
import { when } from 'mobx';
import type { QuotationSource } from '../actions/shell_services';
import { jsonClient, quietly } from '../network';
import { placeOf } from '../statistics/open_pages';
import { currentTab } from '../ui/current_tab';
import { whenScreenIsFree } from '../ui/free_screen';
import { recordOf } from '../ui/page_records';
import { userInfoManager } from '../user';
import { PopupItemModel, UpgradePopupModel } from './popup_model';
import { type Arrival, PopupRules } from './popup_rules';
import { preparePopup, showUpgrade } from './show_popup';

const home = 100;
/** Between a popup and the next one. */
const pause = 300;

/** Shows the popups that the platform has for each page, one at a time. */
export class PopupManager {
  private readonly rules = new PopupRules();
  private loading?: Promise<unknown>;
  private upgradeModel?: UpgradePopupModel;
  private upgradeShown = false;
  /** Pages whose next popup is on its way or open, and how the one after it will be asked for. */
  private readonly busy = new Map<string, Arrival>();

  async showAtLocation(
    location: number,
    { extra = {}, ...arrival }: Arrival & { extra?: QuotationSource } = {},
  ): Promise<void> {
    this.loading ??= this.load();
    await this.loading;
    if (location === home && !arrival.showAgain && !isHome()) await whenHomeIsFree();
    const page = pageInFront();
    if (!location || currentLocation() !== location) return;
    const coming = this.busy.get(page);
    // The popup before may have led here, from a page of the same kind: that is no way back.
    if (coming && !arrival.showAgain) coming.didPop = arrival.didPop;
    if (coming) return;

    const next: Arrival = { didPop: arrival.didPop, showAgain: true };
    this.busy.set(page, next);
    // Whoever has gone on meanwhile isn't followed.
    const here: Here = (show) => whenScreenIsFree(() => (pageInFront() === page ? show() : undefined));
    const wasShown =
      (await here(() => this.askToUpgrade(location))) ||
      (await this.showPopup(location, arrival, extra, here));
    this.busy.delete(page);
    if (wasShown) clock.after(pause, () => void this.showAtLocation(location, { extra, ...next }));
  }

  /** Settles when the popup has been closed; false when there was none to show. */
  private async showPopup(location: number, arrival: Arrival, extra: QuotationSource, here: Here) {
    const popup = await here(() => this.rules.choose(location, arrival));
    if (!popup) return false;
    const source = location === home ? { type: 'before_quoted_price_index_page_popbox' } : extra;
    const show = await preparePopup(popup, source).catch(() => undefined); // its code can't be had now
    if (!show) return false;
    return here(async () => {
      await show().closed;
      this.rules.addShowList(popup);
      return true;
    });
  }

  /** Comes before all popups, once a run. */
  private async askToUpgrade(location: number) {
    const notice = this.upgradeModel;
    if (location !== home || this.upgradeShown || !notice?.is_remind_upgrade) return false;
    await showUpgrade(notice).closed;
    this.upgradeShown = true;
    return true;
  }

  /** What has failed is asked for again at the next page. */
  private async load(): Promise<void> {
    const [notice, popups] = await Promise.all([
      quietly(jsonClient.get('/v1/upgrade_info')),
      quietly(jsonClient.get('api/popboxs/customize')),
    ]);
    if (!notice || !popups) this.loading = undefined;
    const upgrade = new UpgradePopupModel(notice);
    if (upgrade.id) this.upgradeModel = upgrade;
    if (popups)
      this.rules.popups = toList(toMap(popups.data).popboxs).map((json) => new PopupItemModel(json));
  }
}

export const popupManager = new PopupManager();

/** Shows something if the page it is for is still in front. */
type Here = <Result>(show: () => Result) => Promise<Awaited<Result> | undefined>;

/**
 * Who comes back to the tab frame doesn't arrive there anew: home waits for those whom a link has led elsewhere, and
 * for those who had gone on before its popups came.
 */
async function whenHomeIsFree(): Promise<void> {
  while (!(await whenScreenIsFree(isHome))) {
    await when(isHome);
    await clock.wait(pause);
  }
}

/** Dialogs aside. */
const currentPage = () => layers.open.findLast(({ kind }) => kind === 'page');

/** The location of what the user sees; 0 when it has none. */
function currentLocation(): number {
  const page = currentPage();
  const isDesignerCentre = userInfoManager.role === 'Designer' && currentTab.index === 3;
  return (page?.name === 'TabPage' && isDesignerCentre ? 0 : recordOf(placeOf(page)).location) ?? 0;
}

const isHome = () => currentLocation() === home;

/** Tells this very page from another work or company at the same location. */
const pageInFront = () => `${currentPage()?.id} ${currentLocation()}`;
