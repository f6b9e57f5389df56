import { SpManager } from '@atrio/cache';
import { BaseController, screenHeight, swallowTaps } from '@atrio/toolkit';
import { computed, observable, reaction } from 'mobx';
import { shellServices } from '../../actions/shell_services';
import { regionControl } from '../../platform_settings/region_control';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { currentTab } from '../../ui/current_tab';
import { mayLeaveApp } from '../../ui/may_leave_app';
import { notificationManager } from '../../ui/notification';
import { recordOf } from '../../ui/page_records';
import { type UserRoleType, userInfoManager } from '../../user';
import { loginManager } from '../../user/login_manager';
import { backToTop, collectionNickname, designerTabs, type TabItem, userTabs } from './tab_model';

export class TabsController extends BaseController {
  /** How far the home feed is scrolled, in pixels. */
  @observable accessor homeOffset = 0;
  /** A designer has signed out: the boards' tab is new to this person. */
  @observable accessor wasDesigner = false;

  get selectedIndex() {
    return currentTab.index;
  }

  get coachMark() {
    return currentTab.coachMark;
  }

  get isDesigner() {
    return userInfoManager.role === 'Designer';
  }

  @computed get items(): TabItem[] {
    if (this.isDesigner) return designerTabs;
    if (!this.wasDesigner) return userTabs;
    return userTabs.map((item) =>
      item.type === 'Collection' ? { ...item, label: collectionNickname } : item,
    );
  }

  /** By itself, so that the bar isn't drawn anew with every step of a scroll. */
  @computed private get isFarDown() {
    return this.selectedIndex === 0 && this.homeOffset > screenHeight();
  }

  /** The items as the bar shows them. */
  @computed get barItems(): TabItem[] {
    return this.isFarDown ? [backToTop, ...this.items.slice(1)] : this.items;
  }

  override onInit() {
    currentTab.index = 0;
    currentTab.coachMark = SpManager.getBool('ShowTabMask', true) ? 1 : undefined;
    FirebaseEvent.add('SYFWCS');
    const listen = notificationManager.add.bind(notificationManager);
    // A link may have asked for a tab already: home isn't made for it.
    this.scope.own(listen('TabIndexSwitch', this, this.open));
    this.scope.own(listen('TabSubPageSlide', this, (offset) => (this.homeOffset = offset)));
    const { layer } = this.scope;
    const label = () => this.items[this.selectedIndex]?.label ?? '';
    if (layer) this.scope.own(reaction(label, (title) => (layer.title = title), { fireImmediately: true }));
  }

  override onReady() {
    this.scope.own(reaction(() => userInfoManager.role, this.onBottomBarChange));
  }

  onBottomBarItemTap = (index: number) => {
    if (index === this.selectedIndex) return this.onPageSwitch(index);
    const { page, element } = this.items[index];
    FirebaseEvent.logScreenView(page);
    FirebaseEventV2.homeElement(element);
    this.open(index, () => {
      const { location } = recordOf(page);
      if (location) shellServices.showPopups(location, { isTab: true });
    });
  };

  /** Boards are for members. */
  private readonly open = (index: number, didOpen?: () => void) => {
    const open = () => {
      const isInFront = index === this.selectedIndex;
      this.onPageSwitch(index);
      // A link may be about something new there, such as a board that has just been shared.
      if (isInFront) notificationManager.send('TabSelected', this.items[index].type);
      didOpen?.();
    };
    if (this.items[index]?.type === 'Collection') loginManager.jumpLogin(open);
    else open();
  };

  /** Shows a tab; the home tab tapped again goes back to the top of its feed. */
  onPageSwitch = (index: number) => {
    const item = this.items[index];
    if (!item) return;
    if (index === this.selectedIndex) return this.onBackTop(item);
    this.select(index);
    this.onRefresh(item);
  };

  private select(index: number) {
    currentTab.index = index;
    notificationManager.send('HomeBannerCarouselSwitch', index === 0);
  }

  private onRefresh({ type }: TabItem) {
    const region = regionControl.countedName;
    if (type === 'Home') FirebaseEventV2.browsePage(region, '首頁');
    if (type === 'Designer') FirebaseEventV2.browsePage(region, '公司列表');
    notificationManager.send('TabSelected', type);
  }

  private onBackTop({ type }: TabItem) {
    if (type === 'Home' && this.homeOffset > screenHeight()) notificationManager.send('HomeBackTop');
  }

  /** Designers have fewer tabs, visitors no boards: who finds their tab gone goes on in the last one. */
  private readonly onBottomBarChange = (role: UserRoleType, previousRole: UserRoleType) => {
    if (role === 'Designer') {
      if (this.selectedIndex > 3) this.select(3);
    } else if (previousRole === 'Designer') {
      this.wasDesigner = true;
      this.select(4);
    } else if (role === 'Visitor' && this.selectedIndex === 3) this.select(4);
  };

  onMask1Tap = () => {
    swallowTaps();
    if (this.isDesigner) this.endCoachMarks();
    else currentTab.coachMark = 2;
  };

  onMask2Tap = () => this.endCoachMarks();

  private endCoachMarks() {
    swallowTaps();
    currentTab.coachMark = undefined;
    SpManager.setBool('ShowTabMask', false);
  }

  override onBackPress() {
    const isLeaving = mayLeaveApp();
    if (isLeaving) {
      shellServices.submitPushToken();
      FirebaseEvent.add('APPGB');
    }
    return isLeaving;
  }
}
