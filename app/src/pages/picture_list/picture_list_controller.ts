/*
 * Joins a list of pictures with the menus that filter it. The server's configuration fills the
 * menus; confirming one changes the params, and the callback given to the filters asks for the
 * pictures again with them. A tapped picture goes on with the list, the params and the page
 * number, so that loading can continue from there.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { shellServices } from '../../actions/shell_services';
import { ImageDetailModel } from '../../models/image_detail_model';
import { serverConfigManager } from '../../platform_settings/server_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { FeedEvents } from '../../widgets/feed/feed_events';
import { PictureListFilters } from './picture_list_filters';

export class PictureListController extends BaseController {
  readonly pictures = new RefreshNotifier<ImageDetailModel>({
    path: 'hyperf/images',
    item: ImageDetailModel,
  });
  readonly filters = new PictureListFilters(() => void this.pictures.ask(this.filters.params));
  readonly events = new FeedEvents();

  override onReady(): void {
    void this.loadMenuData();
  }

  private async loadMenuData(): Promise<void> {
    const config = await serverConfigManager.loadData();
    if (config) this.filters.fill(config);
  }

  onMenuHeaderTap = (): void => {
    // Only the colour menu starts empty, the other two hold 全部 from the beginning. So it tells
    // whether the configuration has come, and a tap tries again if not.
    if (!this.filters.menus.color.items.length) void this.loadMenuData();
  };

  onSearchBoxTap = (): void => {
    FirebaseEventV2.imageListElement();
    void this.push('SearchPage', { searchIndex: 0, searchFrom: '圖列' });
  };

  onListItemTap(picture: ImageDetailModel): void {
    shellServices.saveEventV1(picture.click);
    const { items, page } = this.pictures;
    void this.push('PictureDetailPage', {
      imageListData: [...items], // the next page may come before that of the picture has opened
      imagePageViewIndex: items.indexOf(picture),
      imageRequestParams: this.filters.params,
      imageRequestPage: page,
    });
  }
}
