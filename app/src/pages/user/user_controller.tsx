/*
 * Drives the user page with its state in observable fields: the greeting, whether the homes have
 * been loaded, and the banner. `load` asks for greeting and homes together; `onRefresh` calls it
 * only while there is no greeting, `startAnew` after each change of user. Of several summary
 * requests only the latest may change the state. When one fails for another reason than a 401, the
 * controller waits for the platform to be back and loads again. Closing the page ends both the
 * request and the waiting.
 */
import { RequestFailure } from '@atrio/network';
import { BaseController, LatestRequest, occasions } from '@atrio/toolkit';
import { showSheet } from '@atrio/widgets';
import { observable, observableRef } from 'mobx';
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
import { DecorationSendDialog } from './decoration_send_dialog';
import { UserBean } from './user_bean';
import type { UserMenuItem } from './user_menu';
import { UserTerms } from './user_terms';

/** So many homes can be described here. */
const mostProfiles = 3;

export class UserController extends BaseController {
  /** Absent until it is loaded, and for visitors. */
  @observableRef accessor userBean: UserBean | undefined;
  /** The platform has said which homes the user has described. */
  @observable accessor hasDecorationList = false;
  /**
   * Observed by reference: putting another banner here updates the page, a change within the
   * banner doesn't.
   */
  @observableRef accessor topBanner: ItemBannerModel | undefined;
  private readonly summary = new LatestRequest();
  private readonly terms = new UserTerms();
  /**
   * Does nothing at first, so that it can be called before there has been a failure to wait after.
   */
  private stopWaiting = () => {};

  get isLogin(): boolean {
    return userInfoManager.isLogin;
  }

  get decorationList(): readonly DecorationItem[] {
    return decorationDataManager.items;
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

  /**
   * Neither the request nor the waiting is owned by the scope, so they are ended by hand.
   * Otherwise a late answer could still set `userBean` and ask about the terms after the page is
   * gone.
   */
  override onClose(): void {
    this.summary.cancel();
    this.stopWaiting();
  }

  /** Loads what isn't there yet. */
  private readonly onRefresh = (): void => {
    // A greeting that is there stands for a finished loading, so choosing the tab again costs no
    // request.
    if (this.userBean) return;
    this.load();
    if (!this.isLogin) void this.loadTopBanner();
  };

  private readonly load = (): void => {
    void this.loadUserInfo();
    void this.loadDecorationList();
  };

  private readonly startAnew = (): void => {
    // Visitors lose the old greeting before the next request starts, not when it is answered.
    if (!this.isLogin) this.userBean = undefined;
    // The homes known so far belonged to the former user, so they count as unknown until the
    // refresh is over.
    this.hasDecorationList = false;
    this.load();
  };

  private readonly loadUserInfo = async (): Promise<void> => {
    // This request replaces the one that was to follow the platform's return; without this both
    // would be sent.
    this.stopWaiting();
    // Kept from before the request: a 401 ends the session only if the token is still this one.
    const { token } = userInfoManager;
    const outcome = await this.summary.run((bind) =>
      jsonClient.request('GET', 'v1/app_usercenter_index', { bind }),
    );
    // A newer call is in charge now and will set the greeting and the waiting, so this one must
    // not touch them.
    if (outcome === 'superseded') return;
    // There are three outcomes: an answer, a 401, and any other failure, which keeps the greeting
    // and waits. With a greeting the wait leads to `load`, as `onRefresh` would return at once;
    // without one it leads to `onRefresh`, which brings visitors their banner as well.
    if ('answer' in outcome) {
      this.userBean = new UserBean(outcome.answer.data);
      void this.terms.check();
    } else if (outcome.error instanceof RequestFailure && outcome.error.status === 401) {
      this.userBean = undefined;
      // The session has ended elsewhere. Somebody may have begun a new one meanwhile.
      if (token === userInfoManager.token) void signOut();
    } else this.stopWaiting = occasions.platformIsBack(this.userBean ? this.load : this.onRefresh);
  };

  private async loadDecorationList(): Promise<void> {
    await decorationDataManager.refresh();
    this.hasDecorationList = true;
  }

  private async loadTopBanner(): Promise<void> {
    const banners = await loadBanners(['mobile_mine_nav_top_banner'], this.scope.signal);
    // Nothing came back, so the banner stays and no exposure is reported. An empty list goes on
    // and clears it.
    if (!banners) return;
    this.topBanner = banners[0];
    shellServices.saveBehavior(this.topBanner?.appJumpModel.exposure);
  }

  onUserHeaderTap = (): void => {
    // Members reach only this line, which loads a greeting that is still missing.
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
   * The default of `element` refers to `title`, so the order of the names matters. 我的評價 sends a
   * visitor to the sign-in uncounted; a member's tap is counted under that title and opens its
   * page.
   */
  onMenuTap = ({ title, page, isForMembers, element = title }: UserMenuItem): void => {
    if (isForMembers && !this.isLogin) return loginManager.jumpLogin();
    FirebaseEventV2.mineElement(element);
    if (page) void this.push(page);
    else void openCustomerService();
  };

  onDecorationAdd = async (): Promise<void> => {
    FirebaseEventV2.mineElement('新增房屋');
    await this.push('DecorationPage', { labelSet: true });
    await this.loadDecorationList();
  };

  private async onDecorationEdit(decorationItem: DecorationItem): Promise<void> {
    FirebaseEventV2.mineElement('編輯');
    await this.push('DecorationPage', { labelSet: true, decorationItem });
    await this.loadDecorationList();
  }

  /** To change this home, or to describe another one while there is room. */
  onDecorationChoose = async (item: DecorationItem): Promise<void> => {
    // At three homes the question is skipped, as adding is no longer possible. At one or two it is
    // asked, and an answer other than these two changes nothing.
    if (this.decorationList.length >= mostProfiles) return this.onDecorationEdit(item);
    const choice = await chooseAction({ edit: '編輯', add: '新增房屋' });
    if (choice === 'edit') await this.onDecorationEdit(item);
    if (choice === 'add') await this.onDecorationAdd();
  };

  onDecorationSend = (item: DecorationItem): void =>
    loginManager.jumpLogin(() => {
      // Runs inside the callback, so a visitor's tap is counted only once the sign-in has led
      // here.
      FirebaseEventV2.mineElement('一鍵發送需求');
      showSheet(<DecorationSendDialog profile={item} />, { height: 0.75 });
    });
}
