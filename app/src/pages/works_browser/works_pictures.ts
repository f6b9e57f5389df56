/*
 * Holds which picture of a work is in view and carries out what the user does with it: turning,
 * saving, keeping and sharing. The index is what the rest follows from: picture, title, roomIndex
 * and shareModel are all derived from it. Swipes and room tabs both go through onPageChanged, so
 * that turns and looks are counted in one place.
 */
import { computed, observable, observableRef } from 'mobx';
import { savePicture } from '../../actions/save_picture';
import type { OstraShareModel } from '../../actions/share_ext';
import { type ShareType, shellServices } from '../../actions/shell_services';
import { type ImageItem, roomLabel, roomOf, type WorksDetailItem } from '../../models/works_detail_item';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { logWorksAd } from '../../statistics/works_ad_event';
import { collect } from '../../widgets/boards';

/** The pictures of one work, seen one by one: where one is in them, and what one can do there. */
export class WorksPictures {
  @observableRef accessor work: WorksDetailItem;
  @observable accessor index: number;
  /** A tap on the picture takes the bars away, and brings them back. */
  @observable accessor hasBars = true;

  constructor(
    work: WorksDetailItem,
    index: number,
    private readonly strategyName: string,
  ) {
    this.work = work;
    this.index = index;
  }

  @computed get images(): string[] {
    return this.work.roomPictures.map(({ watermarkUrl }) => watermarkUrl);
  }

  /** Nothing for a work without pictures. */
  get picture(): ImageItem | undefined {
    return this.work.roomPictures[this.index];
  }

  get title(): string {
    // Index 2 of 5 pictures reads 3/5. An index without a picture counts as 0, so a work that has
    // none reads 0/0.
    return `${this.picture ? this.index + 1 : 0}/${this.images.length}`;
  }

  @computed get rooms(): string[] {
    return this.work.sortSpaceList.map(roomLabel);
  }

  get roomIndex(): number {
    return roomOf(this.index, this.work.sortSpaceList);
  }

  get shareModel(): OstraShareModel {
    const { work, picture, strategyName } = this;
    return { type: 'works', link: picture?.shareUrl, sourceId: `${work.id}`, strategyName };
  }

  countLook(): void {
    logWorksAd(this.work, { SPACE: this.picture?.spaceCn });
  }

  onPageTap = (): void => {
    this.hasBars = !this.hasBars;
  };

  onPageChanged = (index: number): void => {
    // A tap on a room's tab while its first picture is in view arrives here with the same index;
    // it must not count as a turn or as another look.
    if (index === this.index) return;
    FirebaseEvent.add(index > this.index ? 'AT_TPYH_N' : 'AT_TPZH_N');
    FirebaseEvent.add('AT_TPZYHD_N');
    // Set after the direction is worked out, which needs the old index, and before countLook,
    // which finds the picture through the new one.
    this.index = index;
    this.countLook();
  };

  /**
   * The room is a place in sortSpaceList, the list that rooms takes its labels from, so tabs and
   * entries share one order.
   */
  onTabBarTap = (room: number): void => this.onPageChanged(this.work.sortSpaceList[room].fromIndex);

  onDownloadIconTap = async (): Promise<void> => {
    await this.save('download');
    FirebaseEventV2.worksViewInteractive('下載');
  };

  onSaveToPhone = async (): Promise<void> => {
    FirebaseEvent.add('AT_HD', { parameters: { method: '保存到手機' } });
    await this.save('save');
    FirebaseEventV2.worksViewInteractive('長按保存');
  };

  onSaveBtnTap = (): void => {
    logWorksAd(undefined, { CONVERSION: 'COLLECT' });
    FirebaseEventV2.worksViewInteractive('保存到靈感集');
    void this.keep();
  };

  onSaveToBoard = (): void => {
    FirebaseEvent.add('AT_HD', { parameters: { method: '保存到靈感集' } });
    void this.keep();
  };

  private async save(shareType: ShareType): Promise<void> {
    // Taken before the wait, so that the share is recorded for the picture that was saved even if
    // the user turns the page meanwhile. Without a picture, or when savePicture gives a falsy
    // answer, nothing is recorded.
    const { picture, strategyName } = this;
    if (!picture || !(await savePicture(picture.watermarkUrl))) return;
    shellServices.recordShare({ type: 'image', sourceId: `${picture.id}`, strategyName }, shareType);
  }

  private async keep(): Promise<void> {
    const { picture } = this;
    if (picture) await collect(picture, { source_id: `${picture.id}`, source_type: 'img' });
  }
}
