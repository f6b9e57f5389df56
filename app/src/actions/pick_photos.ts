import { media, permissions } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';

/** Photos that the user picks, or takes with the camera; none where the phone doesn't allow it, which is told. */
export async function pickPhotos({ limit = 1, camera = false }): Promise<File[]> {
  // Also for the camera: its own app takes the picture, and only a page that looks through it itself has to ask.
  if (!(await permissions.request('photos'))) {
    ToastManager.show('請檢查相關權限');
    return [];
  }
  const photos = await media.pick({ isMany: limit > 1, camera });
  if (photos.length > limit) ToastManager.show(`最多選擇${limit}張照片`);
  return photos.slice(0, limit);
}
