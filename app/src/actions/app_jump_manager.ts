/*
 * Turns a jump that the platform describes into navigation inside the app. `appJump` records the
 * click, then chooses by `page_type`: a page pushed with arguments from the jump, a tab of the
 * root page, the web view, or nothing. Most page codes go through `open`, tabs through `openTab`,
 * and companies through `jumpCompanyDetailPage`, which other code can call as well. Pushes aren't
 * awaited, so a caller isn't told how they end.
 */
import { logV } from '@atrio/log_wrapper';
import { type Opening, type PageName, routeManager, ToastManager } from '@atrio/toolkit';
import type { AppJumpModel } from '../models/app_jump_model';
import { toType } from '../models/resource_type';
import { notificationManager } from '../ui/notification';
import { toConsultPage } from './consult_manager';
import { shellServices } from './shell_services';
import { WebViewEntrance } from './web_view_entrance';
import { WorksBrowserManager } from './works_browser_manager';

/** Opens what the platform describes. The codes are a contract with the server, push and app links. */
export function appJump(jump?: AppJumpModel): void {
  logV(`appJump: ${JSON.stringify(jump ?? null)}`);
  if (!jump) return;
  // Stands before the choice, so that the click counts even when the code opens nothing.
  shellServices.saveBehavior(jump.click);

  const { page_id, jump_url, strategy_name: strategyName } = jump;
  switch (jump.page_type) {
    case 100:
      return openTab(0);
    case 200:
      return open('WorksListPage');
    case 201:
    case 202:
      return void WorksBrowserManager.redirect(page_id, { strategyName });
    case 203:
      return open('VideoListPage');
    case 204:
      return open('VideoDetailPage', { videoId: page_id, youtubeVideoId: jump.video_id, strategyName });
    case 205:
      return open('PanoramicListPage');
    case 206:
      // Without a picture there is nothing to show, and the jump ends without a toast.
      if (!jump.img_url) return;
      void routeManager.pushPage(
        'ImageBrowserWithDefaultBar',
        { imageUrls: [jump.img_url], imagePageViewIndex: 0 },
        { type: 'fade', isOpaque: false },
      );
      return;
    case 300:
      return openTab(2);
    case 301:
      return jumpCompanyDetailPage(page_id);
    case 302:
      return toConsultPage(page_id, jump.type, {
        worksId: jump.sourceId,
        isOpenMessage: jump.is_open_message,
      });
    case 403:
      return open('ThemeDetailPage', { themeId: page_id });
    case 404:
      return open('ThemeListPage');
    case 405:
      return open('ArticleDetailPage', { articleID: page_id, articleDetailURL: jump_url, strategyName });
    case 410:
      return open('StrategyPage');
    case 500:
      return open('MessageMainPage', { messageIndex: 0 });
    case 501:
      // The platform's word for the type is translated first: 'work' becomes 'works'.
      return open('CommentListPage', {
        comment_resources_id: page_id,
        comment_resources_type: toType(jump.type),
      });
    case 503:
      return open('MessageMainPage', { messageIndex: 2 });
    case 600:
      return open('MessageMainPage', { messageIndex: 4 });
    case 700:
      return open('AggregationPage', { aggregationId: page_id });
    case 701:
      return open('GuessPage');
    case 800:
      return WebViewEntrance.jump(jump_url);
    case 900:
      return openTab(3);
    case 1000:
      // An empty keyword is passed as undefined, so the search page is given none at all.
      return open('SearchPage', {
        searchKeyword: jump.keyword || undefined,
        searchIndex: jump.searchTabIndex,
      });
    case 1101:
      return open('MessageMainPage', { messageIndex: 3 });
    // These codes are known and do nothing. Without their cases they would reach the default,
    // which opens a link or asks for an upgrade.
    case 400:
    case 1001:
      return;
    // A code that isn't listed can still be followed when it brings a link: 401 with a `jump_url`
    // opens the web view. Only without one is the user told to upgrade.
    default:
      if (jump_url) WebViewEntrance.jump(jump_url);
      else ToastManager.show('抱歉，當前版本不支援該功能，請升級至最新版本嘗試');
  }
}

/** Company links lead from company to company; their pages don't pile up. */
export function jumpCompanyDetailPage(companyID: string): void {
  if (!companyID) return;
  // Looks at the top page only: from company 7 to 8 the page is replaced, but with another page in
  // between, 8 is pushed on top.
  const isReplace = routeManager.currentRoute?.name === 'CompanyDetailsPage';
  void routeManager.pushPage('CompanyDetailsPage', { companyID }, { isReplace });
}

/**
 * The type of `opening` depends on the page's name, so the compiler checks the arguments of each
 * page.
 */
function open<Name extends PageName>(name: Name, ...opening: Opening<Name>): void {
  void routeManager.pushPage(name, ...opening);
}

function openTab(index: number): void {
  // The pages above the root are closed first, then the index is sent to whoever listens for
  // 'TabIndexSwitch'.
  routeManager.pop('TabPage');
  notificationManager.send('TabIndexSwitch', index);
}
