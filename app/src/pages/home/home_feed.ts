import { clock } from '@atrio/basics';
import type { JsonMap } from '@atrio/network';
import { PagedLoader } from '@atrio/toolkit';
import { imageDefaults } from '@atrio/widgets';
import { observable, observableShallow } from 'mobx';
import type { ItemBannerModel } from '../../models/item_banner_model';
import { ItemWorkModel } from '../../models/item_work_model';
import { loadBanners } from '../../models/load_banners';
import { jsonClient } from '../../network';
import { firstContent } from '../../ui/first_content';
import { type HomeTabItem, HomeTabList, ItemTypeHomeList, myHouseTab } from './home_model';

/** With fewer paid works than this the recommended tab goes on with what the search finds. */
const fullPage = 10;

/** Homes don't wait longer than this for the banners between them. */
const bannerPatience = 1500;

/** The tabs of the home page and the endless list under them. */
export class HomeFeed {
  @observableShallow accessor tabItems: HomeTabItem[] = [];
  /** The first of the platform's own tabs is open at start. */
  @observable accessor tabIndex = 1;
  @observableShallow accessor leftBanners: ItemBannerModel[] = [];
  @observableShallow accessor rightBanners: ItemBannerModel[] = [];

  readonly list = new PagedLoader<ItemWorkModel>((page, signal) =>
    page === 1 ? this.loadFirstPage(signal) : this.loadFurtherPage(page, signal),
  );
  /** The banners and paid works at the head of the list: the search doesn't know of them. */
  private lead: ItemWorkModel[] = [];
  /** Where further pages come from. */
  private source: 'my_home' | 'new_vip_works' | 'new_search' = 'new_search';

  get tab(): HomeTabItem | undefined {
    return this.tabItems[this.tabIndex];
  }

  get isRecommended() {
    return (this.tab?.type ?? 'recommend') === 'recommend';
  }

  /** Loads the open tab anew. An answer for an earlier tab or an earlier call is dropped. */
  async refresh() {
    const outcome = await this.list.refresh();
    // The paid works are there to be seen; what follows them may take its time.
    const goesOn = this.lead.length > 0 && this.source === 'new_search';
    if (outcome !== 'superseded' && 'answer' in outcome && goesOn)
      void firstContent.reached().then(() => this.list.loadMore());
    return outcome;
  }

  /** Takes an entry out, wherever it has got to meanwhile. */
  remove(model: ItemWorkModel) {
    this.list.items = this.list.items.filter((item) => item !== model);
  }

  private async loadFirstPage(signal: AbortSignal): Promise<ItemWorkModel[]> {
    // The first list of all is always the recommended one: it need not wait for the tabs.
    const tabs = this.loadTabBarData(signal);
    if (this.isRecommended) {
      const [lead] = await Promise.all([this.loadLead(signal), tabs]);
      if (lead.length) return lead;
    }
    if (this.tab?.type === 'home') {
      return this.begin('my_home', [], await this.load('my_home', { page: 1 }, signal));
    }
    return this.begin('new_search', [], await this.search(1, 0, signal));
  }

  /** Banners, then paid works. */
  private async loadLead(signal: AbortSignal): Promise<ItemWorkModel[]> {
    const asked = this.load('new_vip_works', { type: 'recommend', page: 1 }, signal);
    const banners = Promise.all([this.loadBannerDataForLeft(signal), this.loadBannerDataForRight(signal)]);
    const works = await asked;
    await Promise.race([banners, clock.wait(bannerPatience, signal)]);
    signal.throwIfAborted();
    const lead = [...this.bannerPlaces(), ...works];
    return this.begin(works.length < fullPage ? 'new_search' : 'new_vip_works', lead, lead);
  }

  /** Once the first page is there, further pages belong to it. */
  private begin(source: HomeFeed['source'], lead: ItemWorkModel[], items: ItemWorkModel[]) {
    this.source = source;
    this.lead = lead;
    return items;
  }

  private loadFurtherPage(page: number, signal: AbortSignal): Promise<ItemWorkModel[]> {
    const { source, lead, list } = this;
    if (source === 'my_home') return this.load(source, { page }, signal);
    if (source === 'new_vip_works') return this.load(source, { type: 'recommend', page }, signal);
    // After the paid works the search begins with its first page.
    const found = list.items.filter((item) => !lead.includes(item));
    return this.search(lead.length ? page - 1 : page, found.length, signal);
  }

  /** `amount` is how many entries of the search are shown already. */
  private search(page: number, amount: number, signal: AbortSignal): Promise<ItemWorkModel[]> {
    const { type, name, source_id } = this.tab ?? { type: 'recommend', name: '', source_id: '' };
    return this.load('new_search', { type, name, source_id, amount, page }, signal);
  }

  /** Entries that stand for the two carousels; the platform never sends such. */
  private bannerPlaces(): ItemWorkModel[] {
    const types = [this.leftBanners.length && 'banner_left', this.rightBanners.length && 'banner_right'];
    return types.filter(Boolean).map((type) => new ItemWorkModel({ type }));
  }

  private async load(path: string, params: JsonMap, bind: AbortSignal): Promise<ItemWorkModel[]> {
    return new ItemTypeHomeList(await jsonClient.get(`v1/tabs/${path}`, { params, bind })).data;
  }

  /** Once they are there the tabs stay; until then each refresh asks for them again. */
  private async loadTabBarData(bind: AbortSignal) {
    if (this.tabItems.length) return;
    const { tabs } = new HomeTabList(await jsonClient.get('v1/tabs', { bind }));
    if (tabs.length && !this.tabItems.length) this.tabItems = [myHouseTab, ...tabs];
  }

  private loadBannerDataForLeft = async (bind: AbortSignal) => {
    const banners = await loadBanners(['ad_banner_focus', 'mobile_focus_ad'], bind);
    if (!banners) return;
    this.leftBanners = banners;
    if (banners[0]) imageDefaults.fetchAhead?.(banners[0].verticalImgUrl);
  };

  private loadBannerDataForRight = async (bind: AbortSignal) => {
    const banners = await loadBanners(['mobile_index_aggregate_fixedBanner'], bind);
    if (!banners) return;
    this.rightBanners = banners;
    if (banners[0]) imageDefaults.fetchAhead?.(banners[0].coverImg);
  };
}

/** Homes are worth a moment's wait: the page then comes with them instead of being drawn twice. */
const drawingPatience = 100;

let begun: { feed: HomeFeed; loading: ReturnType<HomeFeed['refresh']> } | undefined;

/** Asks for the first list before there is a page to show it. */
export function beginHomeFeed(): Promise<unknown> {
  const feed = new HomeFeed();
  begun = { feed, loading: feed.refresh() };
  return Promise.race([begun.loading, clock.wait(drawingPatience)]);
}

/** For the page: the list that is on its way, or a new one. What has failed behind the first screens is asked for anew. */
export function takeHomeFeed() {
  const feed = begun?.feed ?? new HomeFeed();
  const loading = begun && feed.list.status !== 'error' ? begun.loading : feed.refresh();
  begun = undefined;
  return { feed, loading };
}
