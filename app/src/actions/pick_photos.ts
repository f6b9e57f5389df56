import { media, permissions } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';

/** Photos that the user picks, or takes with the camera; none where the phone doesn't allow it, which is told. */
export async function pickPhotos(from: { limit?: number; camera?: boolean }): Promise<File[]> {
  if (await permissions.request(from.camera ? 'camera' : 'photos')) return media.pick(from);
  ToastManager.show('請檢查相關權限');
  return [];
}
