import { CacheExt } from '../cache/popup_memory';
import type { PopupItemModel } from './popup_model';

/** How the user came to a page: back from another, by its tab, or by closing the popup before. */
export type Arrival = { didPop?: boolean; isTab?: boolean; showAgain?: boolean };

/** Works, companies and articles: here people wonder what a home like this costs. */
const quotationLocations = [201, 301, 405];

/** Decides how often each popup appears, and remembers what was shown in this run. */
export class PopupRules {
  popups: readonly PopupItemModel[] = [];
  /** By location the popups closed since its round began. */
  private readonly showList = new Map<number, PopupItemModel[]>();
  private readonly countList = new Map<number, number>();

  /** The popup to show now. When there is none left, the next round begins. */
  choose(location: number, arrival?: Arrival): PopupItemModel | undefined {
    const popup = this.popups.find(
      (one) => one.location === location && this.canShow(location, one, arrival),
    );
    if (!popup && this.isRoundOver(location)) this.showList.delete(location);
    return popup;
  }

  /** Asking counts as showing for popups that come only once, or once a day. */
  canShow(location: number, popup: PopupItemModel, { didPop, isTab, showAgain }: Arrival = {}): boolean {
    const id = String(popup.id);

    switch (popup.appear_rule) {
      // Every third visit.
      case 0:
        if (!popup.isQuotation || !quotationLocations.includes(location) || didPop || showAgain) return false;
        return this.countVisit(location) % 3 === 1;
      // Once ever.
      case 1:
        if (CacheExt.hasPopup(id)) return false;
        CacheExt.addPopup(id);
        return true;
      // Once a day.
      case 2:
        if (CacheExt.hasPopupDay(id)) return false;
        CacheExt.addPopupDay(id);
        return true;
      // One after another; when all have been shown, the tab starts the next round.
      case 3:
        if (this.isRoundOver(location)) return isTab === true && !showAgain;
        return !didPop && !this.wasShown(popup);
      // Once in each round.
      case 4:
        return !this.wasShown(popup);
      default:
        return false;
    }
  }

  getShowList(location: number): readonly PopupItemModel[] {
    return this.showList.get(location) ?? [];
  }

  addShowList(popup: PopupItemModel): void {
    this.showList.set(popup.location, [...this.getShowList(popup.location), popup]);
  }

  /** By its id: the list may have been loaded anew. */
  private wasShown({ location, id }: PopupItemModel): boolean {
    return this.getShowList(location).some((shown) => shown.id === id);
  }

  private isRoundOver(location: number): boolean {
    const rotating = this.popups.filter((popup) => popup.location === location && popup.appear_rule === 3);
    return rotating.length > 0 && rotating.every((popup) => this.wasShown(popup));
  }

  private countVisit(location: number): number {
    const count = (this.countList.get(location) ?? 0) + 1;
    this.countList.set(location, count);
    return count;
  }
}
