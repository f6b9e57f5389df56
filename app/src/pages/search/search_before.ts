import { loose } from '@atrio/network';
import { PageScope, ToastManager } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import type { ItemBannerModel } from '../../models/item_banner_model';
import { jsonClient, showFailedToast } from '../../network';
import { FirebaseEventV3 } from '../../statistics/firebase_event_v2';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { type HotCompaniesItem, type HotWorksItem, SearchBeforeData } from './search_before_data';
import type { Search } from './search_controller';

/** What is offered until something is searched for. */
export class SearchBefore {
  @observable accessor status: 'loading' | 'content' | 'error' = 'loading';
  @observableRef accessor data = new SearchBeforeData();
  /** The view is scrolled far enough for its lower, grey part. */
  @observable accessor isScrolled = false;
  readonly banners = new AdBannerSlot('search_before');
  private readonly scope = PageScope.current;

  constructor(private readonly search: Search) {}

  load = async (): Promise<void> => {
    this.status = 'loading';
    await jsonClient.get('hyperf/search/before', {
      bind: this.scope.signal,
      onSuccess: ({ code, message, data }) => {
        const isGood = Math.trunc(loose.int(code) / 100) === 2;
        if (isGood) this.data = new SearchBeforeData(data);
        else ToastManager.show(loose.text(message));
        this.status = isGood ? 'content' : 'error';
      },
      onFailed: (status, failure) => {
        this.status = 'error';
        showFailedToast(status, failure);
      },
    });
  };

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
