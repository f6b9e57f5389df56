import { clipboard } from '@atrio/plugins';
import { showToast } from './toast_util';

/** Says `told` once the text is on the clipboard. */
export async function copyText(text: string, told: string): Promise<void> {
  showToast((await clipboard.write(text)) ? told : '复制失败');
}
