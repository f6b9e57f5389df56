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
  shareToFacebook(model: OstraShareModel): void {
    const text = model.facebookText ?? model.link ?? '';
    share({ platform: 'Facebook', text, image: model.imageUrl ?? '' });
    record(model, 'facebook');
  },

  shareToLine(model: OstraShareModel): void {
    share({ platform: 'Line', text: model.lineText ?? model.link ?? '', image: model.imageUrl ?? '' });
    record(model, 'line');
  },

  async copyToClipBoard({ copyText, link = '' }: OstraShareModel): Promise<void> {
    const isCopied = await clipboard.write(copyText ?? link);
    ToastManager.show(isCopied ? '複製成功，可以發給朋友們了' : '複製失敗');
  },
};

function record({ type, sourceId = '', strategyName }: OstraShareModel, shareType: ShareType): void {
  if (type) shellServices.recordShare({ type, sourceId, strategyName }, shareType);
}
