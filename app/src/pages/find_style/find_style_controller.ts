import { BaseController, type PageStatus, RecordLoader } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { action, computed, observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { ItemWorkModel } from '../../models/item_work_model';
import { jsonClient, tellAndThrow } from '../../network';
import { serverConfigManager } from '../../platform_settings/server_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { FeedEvents } from '../../widgets/feed/feed_events';
import { FindStyleClassList, type FindStyleClassModel } from './find_style_class_model';
import { FindStyleFilters } from './find_style_filters';

/** The strip comes to rest before its works are asked for, in milliseconds. */
const restTime = 300;

export class FindStyleController extends BaseController {
  override readonly waitsFor = new RecordLoader(
    (bind) => this.requestClasses(bind).catch(tellAndThrow),
    ({ length }, isFirst) => isFirst && length && this.refreshPage(),
  );
  readonly list = new RefreshNotifier({
    path: 'hyperf/works/find_style',
    item: ItemWorkModel,
  });
  readonly filters = new FindStyleFilters(() => this.refreshPage());
  readonly events = new FeedEvents();

  @observable accessor classIndex = 0;
  /** Where the strip of classes stands: 1.5 is halfway from the second to the third. */
  @observable accessor classPosition = 0;
  /** A finger moves the strip. */
  @observable accessor isClassHeld = false;
  private classDirection = 0;
  private cancelReload?: () => void;

  /** How much of the bars has faded in over the picture, from 0 to 1. */
  @observable accessor floatProgress = 0;
  @observable accessor isMenuHeaderExpand = false;
  /** The menu that 篩選 opens. */
  private menuIndex = 0;
  private hasMenuData = false;

  /** How the page scrolls; the page fills it in. */
  readonly scroll = {
    /** Whether the works have come up to the filter bar. */
    isPastFilters: () => true,
    /** Brings them there; settles when they have arrived. */
    toFilters: async () => {},
  };

  get styleClassList(): readonly FindStyleClassModel[] {
    return this.waitsFor.record ?? [];
  }

  override get status(): PageStatus {
    return this.waitsFor.record?.length === 0 ? 'empty' : super.status;
  }

  /** While there is none, the page's own bar stands on white. */
  get hasPicture() {
    return this.status === 'content' || this.status === 'loading';
  }

  /** The bars over the picture can be used. */
  @computed get isFloating() {
    return this.floatProgress > 0.9;
  }

  override onInit() {
    void this.loadMenuData();
  }

  onSearchTap = () => void this.push('SearchPage');

  onItemTap = ({ appJumpModel }: ItemWorkModel) => appJump(appJumpModel);

  /** Asks for the works of the chosen class, as the menus narrow them. */
  refreshPage = () => {
    this.cancelReload?.();
    // The new works are to be seen from the first one on.
    if (this.scroll.isPastFilters()) void this.scroll.toFilters();
    const { pageId } = this.styleClassList[this.classIndex];
    void this.list.ask({ filter_style: `${pageId}`, ...this.filters.params });
  };

  // Choosing a class

  onStyleClassItemTap = (index: number) => {
    if (index !== this.classIndex) this.chooseClass(index);
  };

  onStyleClassTagTap = (index: number) => {
    if (index === this.classIndex) return;
    if (this.filters.dropDownController.isExpanded) this.setMenuHeaderExpand(false);
    void this.scroll.toFilters();
    this.chooseClass(index);
  };

  /** A finger has the strip at this position. */
  @action onClassDrag = (position: number) => {
    const kept = Math.max(0, Math.min(position, this.styleClassList.length - 1));
    this.classDirection = Math.sign(kept - this.classPosition) || this.classDirection;
    this.classPosition = kept;
    this.isClassHeld = true;
  };

  /** The strip goes on to the next class in the direction in which it was moved. */
  @action onPointerUp = () => {
    if (!this.isClassHeld) return;
    this.isClassHeld = false;
    const index = (this.classDirection < 0 ? Math.floor : Math.ceil)(this.classPosition);
    if (index === this.classIndex) this.classPosition = index;
    else this.chooseClass(index);
  };

  @action private chooseClass(index: number) {
    this.classIndex = this.classPosition = index;
    this.cancelReload?.();
    this.cancelReload = this.scope.after(restTime, this.refreshPage);
  }

  // Opening and closing the menus

  onListScroll = (floatProgress: number) => {
    this.floatProgress = floatProgress;
    if (floatProgress < 1) this.setMenuHeaderExpand(false);
  };

  onContentScrollPointerMove = () => this.setMenuHeaderExpand(false);

  onMenuHeaderChanged = (index: number) => {
    this.menuIndex = index;
    void this.loadMenuData();
  };

  onListFilterTap(index: number) {
    this.menuIndex = index;
    void this.onShowFilterTap();
  }

  onShowFilterTap = async () => {
    if (this.filters.dropDownController.isExpanded) return this.setMenuHeaderExpand(false);
    if (!this.scroll.isPastFilters()) await this.scroll.toFilters();
    if (!this.scroll.isPastFilters()) return; // a finger has held it up
    this.setMenuHeaderExpand(true);
    this.onMenuHeaderChanged(this.menuIndex);
    this.filters.dropDownController.show(this.menuIndex);
  };

  private setMenuHeaderExpand(isShown: boolean) {
    if (isShown === this.isMenuHeaderExpand) return;
    this.isMenuHeaderExpand = isShown;
    if (isShown) FirebaseEventV2.findStyleFilter('dv_element', '篩選展開');
    else this.filters.dropDownController.hide();
  }

  // Loading

  /** Once they are there the menus stay; until then each opening asks for them again. */
  private async loadMenuData() {
    if (this.hasMenuData) return;
    const config = await serverConfigManager.loadData();
    if (!config || this.hasMenuData) return;
    this.hasMenuData = true;
    this.filters.fill(config);
  }

  private async requestClasses(bind: AbortSignal): Promise<FindStyleClassModel[]> {
    const params = { filter_name_en: ['all_find_style_banner'] };
    return new FindStyleClassList(await jsonClient.get('v1/new_banners', { params, bind })).data;
  }
}
