import { clock } from '@atrio/basics';
import { type RouteParams, routeManager } from '@atrio/toolkit';
import { serverConfigManager } from '../platform_settings/server_config';
import { loginManager } from '../user/login_manager';

/** The list that a work is opened from, so that one can go on to its neighbours. */
type ListPlace = {
  /** Moves from work to work, where the platform wants works to open full screen. */
  isMulti?: boolean;
  /** The work's place in the list that `requestParams` asks for. */
  listViewIndex?: number;
  requestParams?: RouteParams['worksRequestParams'];
  strategyName?: string;
};
type WorksOptions = ListPlace & {
  /** The picture that the user came from. */
  imageId?: string;
};
type BrowseOptions = ListPlace & {
  worksId: string;
  /** The work, where it has been loaded already. */
  worksData?: RouteParams['worksData'];
  /** The picture shown first: its place in the work's `roomPictures`. */
  pageViewIndex?: number;
};

/** A picture that is dragged away uncovers the page below. */
const overThePage = { type: 'fade', isOpaque: false } as const;

/** For so many milliseconds at most a tap waits for the platform's settings. */
const patience = 1000;
let isOpening = false;

/** The one door to works, for all pages. */
export const WorksBrowserManager = {
  /** Opens a work: as a page of its own, or full screen where the platform wants that. */
  async redirect(worksId: string, { imageId, ...place }: WorksOptions = {}): Promise<void> {
    if (isOpening) return; // a second tap while the first still waits
    isOpening = true;
    const signIn = loginManager.opened;
    const isFullScreen = await opensFullScreen();
    isOpening = false;
    // Who was signed out meanwhile signs in first.
    await loginManager.left(signIn);
    if (isFullScreen) return WorksBrowserManager.browse({ worksId, ...place });
    const { isMulti = false, listViewIndex = 0, requestParams, strategyName } = place;
    void routeManager.pushPage('WorksDetailPage', {
      worksId,
      worksMulti: isMulti,
      worksListViewIndex: listViewIndex,
      worksRequestParams: requestParams,
      imageId,
      strategyName,
    });
  },

  /** Opens a work's pictures full screen. */
  browse({ worksId, worksData, pageViewIndex = 0, ...place }: BrowseOptions): void {
    const { isMulti, listViewIndex = 0, requestParams, strategyName } = place;
    const work = { worksId, worksData, worksPageViewIndex: pageViewIndex, strategyName };
    if (!isMulti) return void routeManager.pushPage('WorksBrowserSinglePage', work, overThePage);
    const list = { worksListViewIndex: listViewIndex, worksRequestParams: requestParams };
    void routeManager.pushPage('WorksBrowserMultiPage', { ...work, ...list }, overThePage);
  },
};

async function opensFullScreen(): Promise<boolean> {
  const settings = await Promise.race([serverConfigManager.loadData(), clock.wait(patience)]);
  return settings?.work_show_mode === 'switch';
}
