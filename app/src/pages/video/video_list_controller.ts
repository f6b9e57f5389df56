import { Model, many, toList, toMap } from '@atrio/network';
import { BaseListController } from '@atrio/ostra_mvc';
import { computed, observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import type { CompanyModel } from '../../models/company_model';
import { VideoModel } from '../../models/video_model';
import { FirebaseEvent } from '../../statistics/firebase_event';

class VideoListBean extends Model({
  data: many(VideoModel),
  banners: ({ meta }) =>
    toList(toMap(toMap(meta).banners).data).map((banner) => VideoModel.fromContent(toMap(banner))),
}) {}

export class VideoListController extends BaseListController<VideoModel, VideoListBean> {
  readonly loadApi = 'api/videos';
  readonly data = VideoListBean;
  /** What the editors put first. */
  @observableRef accessor bannerList: readonly VideoModel[] = [];

  @computed override get content(): boolean {
    return this.items.length + this.bannerList.length > 0;
  }

  override initLoad(): void {
    FirebaseEvent.add('YLFWCS');
  }

  override loadSuccess({ banners }: VideoListBean, isRefresh: boolean): void {
    if (!isRefresh) return;
    this.bannerList = banners;
    if (banners.length) this.onBannerVideoItemIndexChange(0);
  }

  onBackTap = (): void => {
    this.onNavigationBackClick();
    FirebaseEvent.add('YL_HTDJ');
  };

  /** The banners count as the first row. */
  onVideoItemTap({ appJumpModel }: VideoModel, index: number): void {
    const row = index + (this.bannerList.length ? 2 : 1);
    FirebaseEvent.add('YL_QPDJ');
    if (row <= 10) FirebaseEvent.add('YL_QP_N_DJ', { parameter: `${row}` });
    appJump(appJumpModel);
  }

  onCompanyTap = ({ appJumpModel }: CompanyModel): void => appJump(appJumpModel);

  onBannerVideoItemTap({ appJumpModel }: VideoModel, index: number): void {
    FirebaseEvent.add('YL_BW_DJ', { parameter: `${index + 1}` });
    appJump(appJumpModel);
  }

  onBannerVideoItemIndexChange = (index: number): void =>
    FirebaseEvent.add('YL_BW_BG', { parameter: `${index + 1}` });
}
