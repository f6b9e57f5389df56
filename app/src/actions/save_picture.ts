import { media } from '@atrio/plugins';
import { loadManager, ToastManager } from '@atrio/toolkit';

/** Puts the picture at an address into the phone's album, and says whether it is there; back calls it off. */
export async function savePicture(address: string): Promise<boolean> {
  try {
    const isSaved = await loadManager.cover((stop) => media.save(address, stop), { mayStop: true });
    ToastManager.show(isSaved ? '保存成功' : '保存失敗');
    return isSaved;
  } catch {
    return false; // called off
  }
}
