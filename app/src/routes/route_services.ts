import type { Route } from '@atrio/toolkit';

export type PopupExtra = { type?: string; sourceType?: string; sourceId?: string };

/**
 * What navigation tells the services around it. Each service puts its own functions here when it
 * starts, so that navigation knows none of them.
 */
export const routeServices = {
  /** Shows the platform's popups of a location; `didPop` after coming back to it. */
  showPopups(_location: number, _options: { didPop: boolean; extra: PopupExtra }): void {},
  /** Counts the visit of a resource page. */
  visit(_route: Route): void {},
  /** Starts and stops measuring how long a resource page is read. */
  startReading(_route: Route): void {},
  stopReading(_route: Route): void {},
  /** Forgets that the page in front was opened from a push message. */
  leavePushedPage(): void {},
  /** The works shown by the picture page in front. */
  currentPictureWorksId(): string | undefined {
    return undefined;
  },
};
