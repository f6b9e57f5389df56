import { canShareFile, clipboard, share, shareFile } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { ask } from '@atrio/widgets';
import type { ResourceType } from '../models/resource_type';
import { savePicture } from './save_picture';
import { type ShareType, shellServices } from './shell_services';

/** One thing to share. A text that isn't given is the link. */
export interface OstraShareModel {
  /** Without it the share isn't counted. */
  type?: ResourceType;
  link?: string;
  facebookText?: string;
  lineText?: string;
  copyText?: string;
  /** A picture that was drawn to go along. */
  poster?: File;
  sourceId?: string;
  strategyName?: string;
}

export const ShareManager = {
  /** Answers whether it has left the app; so does the next one. */
  shareToFacebook(model: OstraShareModel): Promise<boolean> {
    record(model, 'facebook');
    return handOver('Facebook', model, model.facebookText);
  },

  shareToLine(model: OstraShareModel): Promise<boolean> {
    record(model, 'line');
    return handOver('Line', model, model.lineText);
  },

  async copyToClipBoard({ copyText, link = '' }: OstraShareModel): Promise<void> {
    const isCopied = await clipboard.write(copyText ?? link);
    ToastManager.show(isCopied ? '複製成功，可以發給朋友們了' : '複製失敗');
  },
};

async function handOver(
  platform: 'Facebook' | 'Line',
  { link = '', poster }: OstraShareModel,
  text = link,
): Promise<boolean> {
  if (poster && canShareFile(poster)) return sharePoster(poster);
  if (poster && !(await keepPoster(poster, platform))) return false;
  const isOpened = share({ platform, text }).state === 1;
  if (!isOpened) ToastManager.show('鏈接跳轉失敗');
  return isOpened;
}

/** To draw it may have taken longer than a tap counts: then there has to be another one. */
async function sharePoster(poster: File): Promise<boolean> {
  const outcome = await shareFile(poster);
  if (outcome !== 'late') return outcome === 'shared';
  const isWanted = await ask({ content: '海報已準備好', yes: '分享', no: '取消' });
  return isWanted === true && (await shareFile(poster)) === 'shared';
}

/** Where only a link can be handed over, people add the poster themselves; true when they have it and go on. */
async function keepPoster(poster: File, platform: string): Promise<boolean> {
  const content = `${platform} 只會收到鏈接。海報會先存到手機，發佈時加入即可。`;
  const isWanted = await ask({ content, insetPadding: '24px 40px', yes: '保存並前往', no: '取消' });
  return isWanted === true && savePicture(poster);
}

function record({ type, sourceId = '', strategyName }: OstraShareModel, shareType: ShareType): void {
  if (type) shellServices.recordShare({ type, sourceId, strategyName }, shareType);
}
