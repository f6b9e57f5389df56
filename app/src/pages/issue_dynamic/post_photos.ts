import { clock } from '@atrio/basics';
import { media } from '@atrio/plugins';
import { observableRef } from 'mobx';
import { UploadImgManager } from '../../actions/upload_img_manager';
import type { DynamicImgsModel } from '../../models/dynamic_content_model';

export const mostPhotos = 9;
/** So often the photos are sent that don't arrive. */
const passes = 3;

/** A photo of a post. One from the phone has no address until the platform has it. */
class PostPhoto {
  id = '';
  url = '';
  private sending?: Promise<void>;

  constructor(
    /** Shows it, wherever it is. */
    readonly preview: string,
    private readonly file?: File,
  ) {}

  static ofPost({ imageId, imageUrl }: DynamicImgsModel): PostPhoto {
    return Object.assign(new PostPhoto(imageUrl), { id: imageId, url: imageUrl });
  }

  /** Another call while it is on its way waits for the same one. */
  send(): Promise<void> {
    this.sending ??= this.upload().finally(() => (this.sending = undefined));
    return this.sending;
  }

  private async upload(): Promise<void> {
    const { id, url } = await UploadImgManager.uploadImage(this.file!);
    Object.assign(this, { id, url });
  }
}

/** The photos of a post, in the order in which they are shown. */
export class PostPhotos {
  @observableRef accessor list: readonly PostPhoto[];

  constructor(known: readonly DynamicImgsModel[] = []) {
    this.list = known.filter(({ imageUrl }) => imageUrl).map(PostPhoto.ofPost);
  }

  get isFull(): boolean {
    return this.list.length >= mostPhotos;
  }

  /** Takes the pictures among these, as many as there is room for; false when some are none. */
  async add(files: readonly File[]): Promise<boolean> {
    let areAllPictures = true;
    for (const file of files) {
      if (this.isFull) break;
      const small = await media.compress(file, { quality: 0.8, mostWidth: 1080 });
      if (small) {
        const picture = new File([small], `${clock.now()}.jpg`, { type: small.type });
        this.list = [...this.list, new PostPhoto(URL.createObjectURL(picture), picture)];
      } else areAllPictures = false;
    }
    return areAllPictures;
  }

  remove(photo: PostPhoto): void {
    this.list = this.list.filter((other) => other !== photo);
    URL.revokeObjectURL(photo.preview);
  }

  get isSent(): boolean {
    return this.list.every(({ url }) => url);
  }

  /** Sends all that the platform doesn't have yet, and answers the places of those that can't be sent, from 1. */
  async send(): Promise<number[]> {
    for (let pass = 0; pass < passes && !this.isSent; pass++) {
      await Promise.all(this.list.filter(({ url }) => !url).map((photo) => photo.send()));
    }
    return this.list.flatMap(({ url }, index) => (url ? [] : index + 1));
  }

  dispose(): void {
    for (const { preview } of this.list) URL.revokeObjectURL(preview);
  }
}
