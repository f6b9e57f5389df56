/*
 * Drives the user page: it loads the member's greeting, the described homes and, for visitors, a
 * banner, and answers the taps. Two loaders hold the progress, one for the greeting and one for
 * the homes, whose list itself lives in the shared `decorationDataManager`. Opening the page,
 * choosing its tab and tapping the header all lead to `onRefresh`, which asks only for what is
 * missing. A change of user goes through `startAnew`, which drops the old greeting first. A
 * summary refused with 401 can end the session, too.
 */
import { RequestFailure } from '@atrio/network';
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { observableRef } from 'mobx';
import { userUnreadManager } from '../../account/user_unread';
import { appJump } from '../../actions/app_jump_manager';
import { openCustomerService } from '../../actions/customer_service';
import { shellServices } from '../../actions/shell_services';
import { type DecorationItem, decorationDataManager } from '../../models/decoration_data';
import type { ItemBannerModel } from '../../models/item_banner_model';
import { loadBanners } from '../../models/load_banners';
import { jsonClient } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { notificationManager } from '../../ui/notification';
import { onUserChange, signOut, userInfoManager } from '../../user';
import { loginManager } from '../../user/login_manager';
import { chooseAction } from '../../widgets/dialogs';
import { showDecorationSendDialog } from './decoration_send_dialog';
import { UserBean } from './user_bean';
import type { UserMenuItem } from './user_menu';
import { UserTerms } from './user_terms';

/** So many homes can be described here. */
const mostProfiles = 3;

export class UserController extends BaseController {
  /** How members are greeted. */
  private readonly summary = new RecordLoader(requestSummary, () => void this.terms.check());
  /** Keeps the homes up to date that all pages share. */
  private readonly homes = new RecordLoader(async () => {
    // A refresh without a list has to throw, or the loader would take it for a success and
    // `decorationStatus` could not become 'error'.
    const items = await decorationDataManager.refresh();
    if (!items) throw new Error('Nobody knows which homes were described.');
    return items;
  });
  @observableRef accessor topBanner: ItemBannerModel | undefined;
  /**
   * One instance for the controller's whole life, since it remembers who has been asked. It may
   * stand below the loader that uses it, because that callback reads the field only when it runs.
   */
  private readonly terms = new UserTerms();

  get isLogin(): boolean {
    return userInfoManager.isLogin;
  }

  /** Absent until it is loaded, and for visitors. */
  get userBean(): UserBean | undefined {
    return this.summary.record;
  }

  get decorationList(): readonly DecorationItem[] {
    return decorationDataManager.items;
  }

  /** Whether the platform has said which homes the user has described. */
  get decorationStatus(): 'loading' | 'error' | 'known' {
    // A list that is known outweighs a later failure, so homes already shown stay. An empty list
    // counts as known, too, which tells "no homes" from "not loaded".
    if (decorationDataManager.known) return 'known';
    return this.homes.hasFailed ? 'error' : 'loading';
  }

  get hasUnreadFeedback(): boolean {
    return userUnreadManager.counts.suggestions_new_reply_count > 0;
  }

  override onInit(): void {
    this.scope.own(onUserChange(this.startAnew));
    this.scope.own(notificationManager.add('TabSelected', this, (tab) => tab === 'Mine' && this.onRefresh()));
  }

  override onReady(): void {
    this.onRefresh();
  }

  /** Loads what isn't there yet. */
  private readonly onRefresh = (): void => {
    // This has to come first: `userBean` is still absent during the first loading, so the lines
    // below would ask for everything a second time.
    if (this.homes.isLoading) return; // the first time, its tab is chosen as it opens
    // Members who are greeted already need at most their homes. Visitors have no `userBean`, so
    // for them each later call loads homes and banner again.
    if (this.userBean) return void this.homes.retry();
    void this.loadUserInfo();
    void this.homes.refresh();
    if (!this.isLogin) void this.loadTopBanner();
  };

  private readonly startAnew = (): void => {
    // Comes before the new request, so that the former user's name is gone at once and not only
    // when an answer arrives.
    this.summary.reset();
    void this.loadUserInfo();
    if (!this.isLogin) void this.homes.refresh(); // after a sign-in they are by themselves
  };

  private async loadUserInfo(): Promise<void> {
    if (this.isLogin) await this.summary.refresh();
  }

  private async loadTopBanner(): Promise<void> {
    const banners = await loadBanners(['mobile_mine_nav_top_banner'], this.scope.signal);
    if (!banners) return;
    // An empty list clears the banner, while a missing one has returned above and leaves it as it
    // was.
    this.topBanner = banners[0];
    shellServices.saveBehavior(this.topBanner?.appJumpModel.exposure);
  }

  onUserHeaderTap = (): void => {
    // Runs for members, too, for whom a tap on the header is a way to load what is missing. Only
    // visitors go on to the sign-in.
    this.onRefresh();
    if (this.isLogin) return;
    FirebaseEventV2.mineElement('登錄點擊');
    loginManager.jumpLogin();
  };

  onUserInfoEdit = async (): Promise<void> => {
    FirebaseEventV2.mineElement('編輯個資');
    await this.push('InfoPage');
    await this.loadUserInfo();
  };

  onCheckInCompanyBannerTap = (): void => appJump(this.topBanner?.appJumpModel);

  /**
   * `element` falls back to `title`, which therefore has to be unpacked before it. 客戶服務 is counted
   * as 客服服務 and, having no page, opens customer service; 設置 is counted under its title. A visitor
   * sent to the sign-in is not counted.
   */
  onMenuTap = ({ title, page, isForMembers, element = title }: UserMenuItem): void => {
    if (isForMembers && !this.isLogin) return loginManager.jumpLogin();
    FirebaseEventV2.mineElement(element);
    if (page) void this.push(page);
    else void openCustomerService();
  };

  onDecorationRetry = (): void => void this.homes.retry();

  onDecorationAdd = async (): Promise<void> => {
    FirebaseEventV2.mineElement('新增房屋');
    await this.push('DecorationPage', { labelSet: true });
    await this.homes.refresh();
  };

  private async onDecorationEdit(decorationItem: DecorationItem): Promise<void> {
    FirebaseEventV2.mineElement('編輯');
    await this.push('DecorationPage', { labelSet: true, decorationItem });
    await this.homes.refresh();
  }

  /** To change this home, or to describe another one while there is room. */
  onDecorationChoose = async (item: DecorationItem): Promise<void> => {
    // With three homes there is no room, so the tap edits at once. With two the user is asked, and
    // closing the question does neither.
    if (this.decorationList.length >= mostProfiles) return this.onDecorationEdit(item);
    const choice = await chooseAction({ edit: '編輯', add: '新增房屋' });
    if (choice === 'edit') await this.onDecorationEdit(item);
    if (choice === 'add') await this.onDecorationAdd();
  };

  onDecorationSend = (item: DecorationItem): void =>
    loginManager.jumpLogin(() => {
      // The role is read in here because it may be known only after the sign-in that `jumpLogin`
      // waits for.
      if (userInfoManager.role === 'Designer') return; // they have another page, and no homes to send
      FirebaseEventV2.mineElement('一鍵發送需求');
      showDecorationSendDialog(item);
    });
}

async function requestSummary(bind: AbortSignal): Promise<UserBean> {
  // Remembered before the request, to tell at a 401 whether it is still the same session.
  const { token } = userInfoManager;
  try {
    return new UserBean((await jsonClient.get('v1/app_usercenter_index', { bind })).data);
  } catch (failure) {
    // The session has ended elsewhere. Somebody may have begun a new one meanwhile.
    const hasEnded = failure instanceof RequestFailure && failure.status === 401;
    // If A's request fails after B has signed in, the tokens differ and B stays signed in. The
    // failure is thrown on in either case, so that the loader learns of it.
    if (hasEnded && token === userInfoManager.token) void signOut();
    throw failure;
  }
}
