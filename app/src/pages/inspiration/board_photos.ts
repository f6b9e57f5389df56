import { clock, random } from '@atrio/basics';
import { isRefusal, loose, RequestFailure } from '@atrio/network';
import { media } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import { TabStore } from '../../cache/tab_store';
import { unsentPhotos } from '../../cache/unsent_photos';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { failureText, formClient } from '../../network';
import { onSignOut } from '../../user/session';
import { addToBoard } from '../../widgets/boards';

const badPicture = '圖片格式只能為jpeg,bmp,png,gif,jpg';
const noConnection = '網絡連接異常';

/** A photo on its way into a board. */
class BoardPhoto {
  /** Under which the platform has it; it isn't sent again then. */
  id = '';
  /** Why it didn't arrive. */
  problem = '';

  constructor(
    readonly file: File,
    /** Under which it is kept on the phone. */
    readonly keptAs = random.id(),
  ) {}
}

/** Sends photos into one board. Those that fail wait for another try, also while the board is closed. */
export class BoardPhotos {
  @observableRef accessor waiting: readonly BoardPhoto[] = [];
  @observable accessor isSending = false;
  /** Of all that are being sent, from 0 to 1. */
  @observable accessor progress = 0;

  constructor(public board: InspirationSetItem) {}

  /** True when some of them are in the board. */
  add(files: readonly File[]): Promise<boolean> {
    const photos = files.map((file) => new BoardPhoto(file));
    for (const { keptAs, file } of photos) void unsentPhotos.keep(keptAs, file);
    this.waiting = [...this.waiting, ...photos];
    stored.write();
    return this.send();
  }

  drop = (): void => this.forget(this.waiting);

  private forget(photos: readonly BoardPhoto[]): void {
    for (const { keptAs } of photos) void unsentPhotos.drop(keptAs);
    this.waiting = this.waiting.filter((photo) => !photos.includes(photo));
    stored.write();
  }

  async send(): Promise<boolean> {
    if (this.isSending) return false;
    this.isSending = true;
    try {
      await this.uploadAll();
      return await this.keepArrived();
    } finally {
      this.isSending = false;
      this.progress = 0;
    }
  }

  /** One after the other, also those that are added meanwhile, until the connection is lost. */
  private async uploadAll(): Promise<void> {
    for (let index = 0; index < this.waiting.length; index++) {
      const photo = this.waiting[index];
      photo.problem = '';
      if (photo.id) continue;
      try {
        photo.id = await upload(
          photo.file,
          (share) => (this.progress = (index + share) / this.waiting.length),
        );
        stored.write();
      } catch (failure) {
        photo.problem = reasonOf(failure);
        if (photo.problem === noConnection) return;
      }
    }
  }

  /** May be asked again after a lost answer: the platform keeps a photo in a board once. */
  private async keepArrived(): Promise<boolean> {
    const arrived = this.waiting.filter(({ id }) => id);
    const lost = this.waiting.length - arrived.length;
    const failed = `${lost}張照片上傳失敗`;
    if (!arrived.length) {
      if (lost) ToastManager.show(failed);
      return false;
    }
    ToastManager.show('同步數據中，請稍候...');
    const sources = arrived.map(({ id }) => ({ source_id: id, source_type: 'image' as const }));
    const done = lost ? `已加入${arrived.length}張照片，${failed}` : undefined;
    if (!(await addToBoard(this.board, sources, done))) return false;
    this.forget(arrived);
    return true;
  }
}

async function upload(file: File, tell: (share: number) => void): Promise<string> {
  const type = outputTypes[file.type] ?? 'image/png';
  const picture = await media.compress(file, { type, quality: 0.95 });
  if (!picture) throw new TypeError('No picture');
  const form = new FormData();
  form.set('type', 'collection');
  form.set('image', picture, `${clock.now()}.jpg`);
  const onProgress = (sent: number, total: number) => tell(sent / total);
  const { id } = await formClient.postUpload(form, { receiveTimeout: 60_000, onProgress });
  return String(id);
}

const outputTypes: Record<string, 'image/jpeg' | 'image/webp'> = {
  'image/jpeg': 'image/jpeg',
  'image/webp': 'image/webp',
};

function reasonOf(failure: unknown): string {
  if (!(failure instanceof RequestFailure)) return badPicture;
  if (failure.kind !== 'status') return noConnection;
  return failureText(failure, isRefusal(failure.status) ? badPicture : undefined);
}

const photosByBoard = new Map<number, BoardPhotos>();

const stored = new TabStore('BoardPhotos', () =>
  [...photosByBoard].flatMap(([board, { waiting }]) =>
    waiting.map(({ keptAs, file, id }) => ({ board, keptAs, name: file.name, id })),
  ),
);
/** What was on its way when the app was closed waits for another try. */
void stored.takeOver(async (entries) => {
  for (const entry of entries) {
    const keptAs = loose.text(entry.keptAs);
    const found = await unsentPhotos.find(keptAs);
    if (!found) continue;
    const photo = new BoardPhoto(new File([found], loose.text(entry.name), { type: found.type }), keptAs);
    photo.id = loose.text(entry.id);
    const board = new InspirationSetItem({ id: entry.board });
    const photos = photosByBoard.get(board.id) ?? photosOf(board);
    photos.waiting = [...photos.waiting, photo];
  }
});

onSignOut(() => {
  for (const photos of photosByBoard.values()) photos.waiting = [];
  photosByBoard.clear();
});

/** The photos for this board, with those left over from before. */
export function photosOf(board: InspirationSetItem): BoardPhotos {
  const photos = photosByBoard.get(board.id) ?? new BoardPhotos(board);
  photosByBoard.set(board.id, photos);
  photos.board = board; // the newest record: its name may have changed
  return photos;
}
