import { observable } from 'mobx';
import type { ImageDetailModel } from '../../models/image_detail_model';
import { type ImageItem, roomOf } from '../../models/works_detail_item';

type Shown = Pick<ImageItem, 'id' | 'watermarkUrl' | 'shareUrl' | 'aspectRatio'>;

/** A picture among those of its work, through which one can go round and round. */
export class PictureCard {
  /** The last picture stands before the first one once more, and the first one after the last. */
  private readonly pages: readonly Shown[];
  @observable accessor page: number;

  constructor(readonly picture: ImageDetailModel) {
    const { sortImageList } = picture.work;
    this.pages = sortImageList.length ? sortImageList : [{ ...picture, aspectRatio: picture.ownRatio }];
    const place = sortImageList.findIndex(({ id }, index) => index > 0 && id === picture.id);
    this.page = Math.max(place, Math.min(1, this.pages.length - 1));
  }

  get images(): string[] {
    return this.pages.map(({ watermarkUrl }) => watermarkUrl);
  }

  get image(): Shown {
    return this.pages[this.page];
  }

  /** The place of the picture in view among those of the work. */
  get index(): number {
    const count = Math.max(1, this.pages.length - 2);
    return (this.page - 1 + count) % count;
  }

  get roomIndex(): number {
    return roomOf(this.index, this.picture.work.sortSpaceList);
  }

  /** From the picture that is there once more to the one itself; they look the same. */
  beginRoundAnew(): void {
    if (this.pages.length > 1) this.page = this.index + 1;
  }
}
