/*
 * Loads what the search page offers before a search and turns taps on it into searches or jumps.
 * load() starts the offers and the banners side by side and waits for neither. Keyword taps go to
 * the search callback with a source type telling which list they came from, while banners, works
 * and companies lead away through appJump.
 */
import { loose } from '@atrio/network';
import { RecordLoader, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import type { ItemBannerModel } from '../../models/item_banner_model';
import { jsonClient, tellAndThrow } from '../../network';
import { FirebaseEventV3 } from '../../statistics/firebase_event_v3';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { type HotCompaniesItem, type HotWorksItem, SearchBeforeData } from './search_before_data';
import type { Search } from './search_controller';

/** What is offered until something is searched for. */
export class SearchBefore {
  readonly offers = new RecordLoader(requestOffers);
  /** The view is scrolled far enough for its lower, grey part. */
  @observable accessor isScrolled = false;
  readonly banners = new AdBannerSlot('search_before');

  constructor(private readonly search: Search) {}

  load(): void {
    // The promise can be dropped, as a failure shows in offers.status, from which the view offers
    // a retry.
    void this.offers.refresh();
    void this.banners.load(); // at once, so that it doesn't push down what one reads
  }

  onKeywordRecentTap = (keyword: string): void => {
    FirebaseEventV3.send('搜索_搜尋頁最近搜尋點擊', { remark: keyword });
    this.search(keyword, { sourceType: 'history' });
  };

  onKeywordGuessTap = (keyword: string): void => {
    FirebaseEventV3.send('搜索_搜尋頁猜你喜歡點擊', { remark: keyword });
    this.search(keyword, { sourceType: 'may_like' });
  };

  onKeywordHotTap = (keyword: string): void => {
    FirebaseEventV3.send('搜索_搜尋頁熱門搜尋點擊', { remark: keyword });
    this.search(keyword, { sourceType: 'hot' });
  };

  onBannerTap = ({ id, appJumpModel }: ItemBannerModel): void => {
    FirebaseEventV3.send('搜索_搜尋頁輪播廣告點擊', { remark: `${id}` });
    appJump(appJumpModel);
  };

  onHotWorksItemTap = ({ id, appJumpModel }: HotWorksItem): void => {
    FirebaseEventV3.send('搜索_搜尋頁熱門作品點擊', { remark: `${id}` });
    appJump(appJumpModel);
  };

  onHotCompanyItemTap = ({ id, appJumpModel }: HotCompaniesItem): void => {
    FirebaseEventV3.send('搜索_搜尋頁熱門公司點擊', { remark: `${id}` });
    appJump(appJumpModel);
  };
}

/** A refusal may come as a good answer, with its reason in it. */
async function requestOffers(bind: AbortSignal): Promise<SearchBeforeData> {
  const reply = await jsonClient.get('hyperf/search/before', { bind }).catch(tellAndThrow);
  // Takes the codes 200 to 299: 204 / 100 is cut to 2, while 500 gives 5 and counts as a refusal.
  if (Math.trunc(loose.int(reply.code) / 100) === 2) return new SearchBeforeData(reply.data);
  const reason = loose.text(reply.message);
  ToastManager.show(reason);
  // The loader learns of the refusal only by this error; without it the view would take the offers
  // as loaded.
  throw new Error(reason);
}
