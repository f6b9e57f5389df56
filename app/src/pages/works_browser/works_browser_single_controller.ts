import { BaseStatusController } from '@atrio/toolkit';
import { observableRef } from 'mobx';
import { loadWork } from '../../models/load_work';
import type { WorksDetailItem } from '../../models/works_detail_item';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { offerScreenshotCard } from '../../widgets/pictures';
import { WorksPictures } from './works_pictures';

/** Shows one work's pictures; one that has been loaded already is there at once. */
export class WorksBrowserSingleController extends BaseStatusController {
  @observableRef accessor pictures: WorksPictures | undefined;
  private readonly worksId = this.getArgument('worksId') ?? '';
  private readonly strategyName = this.getArgument('strategyName') ?? '';

  override onInit(): void {
    const work = this.getArgument('worksData');
    if (work) this.show(work);
    offerScreenshotCard(this.scope, {
      picture: () => this.pictures?.picture,
      page: 'AT',
      strategyName: this.strategyName,
    });
  }

  override onReady(): void {
    void this.loadWorksData();
  }

  override onRetry(): void {
    this.toLoading();
    void this.loadWorksData();
  }

  async loadWorksData(): Promise<void> {
    await loadWork(this.worksId, this.scope.signal, {
      onWork: (work) => this.show(work),
      onFailed: () => this.pictures || this.toError(),
    });
  }

  private show(work: WorksDetailItem): void {
    if (this.pictures) {
      this.pictures.work = work;
      return;
    }
    this.pictures = new WorksPictures(work, this.getArgument('worksPageViewIndex') ?? 0, this.strategyName);
    this.pictures.countLook();
    this.toContent();
  }

  onCloseIconTap = (): void => {
    FirebaseEvent.add('AT_HTANDJ_N');
    this.pop();
  };
}
