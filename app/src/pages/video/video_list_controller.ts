/*
 * Feeds the list of videos and the banners above it from a single request, and reports what is
 * tapped or shown. The list loads its pages itself. The banners come along in the `meta` of the
 * answer and are put into `bannerList`, which the page observes.
 */
import { toList, toMap } from '@atrio/network';
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import type { CompanyModel } from '../../models/company_model';
import { VideoModel } from '../../models/video_model';
import { FirebaseEvent } from '../../statistics/firebase_event';

export class VideoListController extends BaseController {
  readonly list = new RefreshNotifier({
    path: 'api/videos',
    item: VideoModel,
    // When more pages are loaded, `isLoadMore` ends the expression, so the banners change only
    // with a first load or a refresh.
    didLoad: ({ meta }, isLoadMore) => isLoadMore || this.showBanners(toMap(toMap(meta).banners).data),
  });
  /** What the editors put first. */
  @observableRef accessor bannerList: readonly VideoModel[] = [];

  override onInit(): void {
    FirebaseEvent.add('YLFWCS');
  }

  private showBanners(banners: unknown): void {
    this.bannerList = toList(banners).map((banner) => VideoModel.fromContent(toMap(banner)));
    // The first banner is reported as soon as the banners arrive, without waiting for a change of
    // index.
    if (this.bannerList.length) this.onBannerVideoItemIndexChange(0);
  }

  onBackTap = (): void => {
    this.onNavigationBackClick();
    FirebaseEvent.add('YL_HTDJ');
  };

  /** The banners count as the first row. */
  onVideoItemTap({ appJumpModel }: VideoModel, index: number): void {
    // Without banners, index 0 is row 1; with them it is row 2. Index 8 below banners is row 10,
    // the last to be reported by its number.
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
