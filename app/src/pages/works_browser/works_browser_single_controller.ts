/*
 * Opens the pictures of a single work, from a record handed over in the page's arguments or else
 * from one loaded by its id. Both ways end in show, which builds the WorksPictures once and
 * afterwards only swaps the work inside it, so a refresh leaves the index and the bars as the user
 * has them.
 */
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { observableRef } from 'mobx';
import { loadWork } from '../../models/load_work';
import type { WorksDetailItem } from '../../models/works_detail_item';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { offerScreenshotCard } from '../../widgets/pictures';
import { WorksPictures } from './works_pictures';

/** Shows one work's pictures; one that has been loaded already is there at once. */
export class WorksBrowserSingleController extends BaseController<'WorksBrowserSinglePage'> {
  override readonly waitsFor = new RecordLoader(
    (bind) => loadWork(this.args.worksId, bind),
    (work) => this.show(work),
  );
  @observableRef accessor pictures: WorksPictures | undefined;
  private readonly strategyName = this.args.strategyName ?? '';

  override onInit(): void {
    const work = this.args.worksData;
    if (work) {
      this.waitsFor.record = work;
      this.show(work);
    }
    offerScreenshotCard(this.scope, {
      picture: () => this.pictures?.picture,
      page: 'AT',
      strategyName: this.strategyName,
    });
  }

  override onReady(): void {
    if (this.args.worksData) void this.waitsFor.refresh(); // it may be old
  }

  private show(work: WorksDetailItem): void {
    if (this.pictures) {
      this.pictures.work = work;
      return;
    }
    this.pictures = new WorksPictures(work, this.args.worksPageViewIndex ?? 0, this.strategyName);
    // Counts the picture that the page begins with. Later ones are counted by onPageChanged, and a
    // refreshed work adds no second look.
    this.pictures.countLook();
  }

  onCloseIconTap = (): void => {
    FirebaseEvent.add('AT_HTANDJ_N');
    this.pop();
  };
}
