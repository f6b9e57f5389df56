import { clock } from '@atrio/basics';
import { media } from '@atrio/plugins';
import { observable, observableRef } from 'mobx';
import { UploadImgManager } from '../../actions/upload_img_manager';
import { unsentPhotos } from '../../cache/unsent_photos';

export const mostPhotos = 9;
/** So often the photos are sent that don't arrive. */
const passes = 3;

/** What is to be known of it after a restart. */
type KeptPhoto = { name: string; id: string; url: string };

/** A photo of a post. One from the phone has no address until the platform has it. */
class PostPhoto {
  @observable accessor id = '';
  @observable accessor url = '';
  /** Shows it, wherever it is. */
  @observable accessor preview = '';
  private file?: File;
  private sending?: Promise<void>;

  constructor(readonly name: string) {}

  take(photo: Blob): void {
    this.file = new File([photo], this.name, { type: photo.type });
    this.preview = URL.createObjectURL(photo);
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
  @observableRef accessor list: readonly PostPhoto[] = [];
  /** All that have been here, by name: who signs in again finds them. */
  private readonly all = new Map<string, PostPhoto>();

  get kept(): KeptPhoto[] {
    return this.list.map(({ name, id, url }) => ({ name, id, url }));
  }

  set kept(photos: readonly KeptPhoto[]) {
    this.list = photos.map((photo) => this.all.get(photo.name) ?? this.bringBack(photo));
  }

  private bringBack({ name, id, url }: KeptPhoto): PostPhoto {
    const photo = Object.assign(this.make(name), { id, url, preview: url });
    if (!url) {
      void unsentPhotos.find(name).then((found) => (found ? photo.take(found) : this.remove(photo)));
    }
    return photo;
  }

  private make(name: string): PostPhoto {
    const photo = new PostPhoto(name);
    this.all.set(name, photo);
    return photo;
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
        const photo = this.make(`${clock.now()}_${this.all.size}.jpg`);
        photo.take(small);
        void unsentPhotos.keep(photo.name, small);
        this.list = [...this.list, photo];
      } else areAllPictures = false;
    }
    return areAllPictures;
  }

  remove(photo: PostPhoto): void {
    this.list = this.list.filter((other) => other !== photo);
    URL.revokeObjectURL(photo.preview);
    void unsentPhotos.drop(photo.name);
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

  /** The post has been published, or given up. */
  forget(): void {
    for (const name of this.all.keys()) void unsentPhotos.drop(name);
  }

  dispose(): void {
    for (const { preview } of this.all.values()) URL.revokeObjectURL(preview);
  }
}
