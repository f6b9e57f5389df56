import { logE } from '@atrio/log_wrapper';
import { media } from '@atrio/plugins';
import { loadManager, ToastManager } from '@atrio/toolkit';
import { fetchCode } from '../../network';

/**
 * Draws a poster as it stands on the screen, three times as fine, once all its pictures are there. Says so when it
 * can't.
 */
async function capturePng(poster: HTMLElement): Promise<File | undefined> {
  try {
    const { domToBlob } = await fetchCode('poster picture', () => import('modern-screenshot'));
    await Promise.allSettled(Array.from(poster.querySelectorAll('img'), (image) => image.decode()));
    await Promise.allSettled(poster.getAnimations({ subtree: true }).map(({ finished }) => finished));
    // Embedding the fonts would take megabytes of Chinese glyphs; the drawing finds those of the phone.
    const picture = await domToBlob(poster, { scale: 3, font: false });
    return new File([picture], 'poster.png', { type: picture.type });
  } catch (error) {
    logE(`No poster: ${error}`);
    ToastManager.show('生成卡片失敗');
    return undefined;
  }
}

/** Nothing when the poster can't be drawn. */
export const drawPoster = (poster: HTMLElement): Promise<File | undefined> =>
  loadManager.cover(() => capturePng(poster));

/** Puts the poster into the phone's album. Says why when that fails. */
export async function savePoster(poster: HTMLElement): Promise<boolean> {
  const picture = await drawPoster(poster);
  if (!picture) return false;
  const isSaved = await media.save(picture);
  if (!isSaved) ToastManager.show('保存失敗，請檢查相關權限');
  return isSaved;
}
