import { clipboard, share } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import type { ResourceType } from '../models/resource_type';
import { type ShareType, shellServices } from './shell_services';

/** One thing to share. A text that isn't given is the link. */
export interface OstraShareModel {
  /** Without it the share isn't counted. */
  type?: ResourceType;
  link?: string;
  facebookText?: string;
  lineText?: string;
  copyText?: string;
  imageUrl?: string;
  sourceId?: string;
  strategyName?: string;
}

export const ShareManager = {
  /** Answers whether Facebook was opened. */
  shareToFacebook(model: OstraShareModel): boolean {
    record(model, 'facebook');
    return handOver('Facebook', model, model.facebookText);
  },

  shareToLine(model: OstraShareModel): void {
    record(model, 'line');
    handOver('Line', model, model.lineText);
  },

  async copyToClipBoard({ copyText, link = '' }: OstraShareModel): Promise<void> {
    const isCopied = await clipboard.write(copyText ?? link);
    ToastManager.show(isCopied ? '複製成功，可以發給朋友們了' : '複製失敗');
  },
};

/** A browser may refuse a new window, above all when a poster had to be drawn since the tap. */
function handOver(platform: 'Facebook' | 'Line', { link = '', imageUrl = '' }: OstraShareModel, text = link) {
  const isOpened = share({ platform, text, image: imageUrl }).state === 1;
  if (!isOpened) ToastManager.show('鏈接跳轉失敗');
  return isOpened;
}

function record({ type, sourceId = '', strategyName }: OstraShareModel, shareType: ShareType): void {
  if (type) shellServices.recordShare({ type, sourceId, strategyName }, shareType);
}
