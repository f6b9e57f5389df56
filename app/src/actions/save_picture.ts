import { media } from '@atrio/plugins';
import { loadManager, ToastManager } from '@atrio/toolkit';

/** Puts a picture, or the one at an address, into the phone's album, and says whether it is there; back calls it off. */
export async function savePicture(picture: string | Blob): Promise<boolean> {
  try {
    const isSaved = await loadManager.cover((stop) => media.save(picture, stop), { mayStop: true });
    ToastManager.show(isSaved ? '保存成功' : '保存失敗');
    return isSaved;
  } catch {
    return false; // called off
  }
}
