import { from, Model, text } from '@atrio/network';
import { screenshot } from '@atrio/plugins';
import type { PageScope } from '@atrio/toolkit';
import { shellServices } from '../../actions/shell_services';
import { jsonClient, send } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { showShareCardGalleryDialog } from '../posters';

/** What a picture's card says. */
class CaptureDataBean extends Model({
  serviceLogo: from('service_logo', text),
  serviceName: from('service_name', text),
  workName: from('work_name', text),
  label: text,
  imgSrc: from('img_src', text),
  link: text,
}) {}

type Offer = {
  /** The picture in view, if there is one. */
  picture: () => { id: number } | undefined;
  /** How the names of the page's events begin. */
  page: 'AT' | 'KT';
  strategyName?: string;
};

/** Who takes a screenshot of a picture wants to show it: they are offered a card of it, while the page is open. */
export function offerScreenshotCard(scope: PageScope, { picture, page, strategyName }: Offer): void {
  let isShowing = false;
  const tell = (action: Action) => () => FirebaseEvent.add(`${page}_JPYS_${action}`);

  const offer = async () => {
    const { id } = picture() ?? {};
    if (id === undefined) return;
    FirebaseEvent.add(`${page}_JP`);
    shellServices.recordShare({ type: 'image', sourceId: `${id}`, strategyName }, 'screenshot');
    if (isShowing) return;
    isShowing = true;
    const reply = await send(() => jsonClient.get('api/capture/:id/info', { params: { id } }), {
      failed: '生成卡片失敗',
    });
    if (reply && !scope.signal.aborted) {
      await showShareCardGalleryDialog({
        ...new CaptureDataBean(reply),
        onClose: tell('GBDJ'),
        onShare: tell('FXDJ'),
        onShareFacebook: tell('FX_FBDJ'),
        onShareLine: tell('FX_LINEDJ'),
        onShareCopyLink: tell('FX_FZLJDJ'),
        onShareCancel: tell('FX_QXDJ'),
        onSave: tell('BCDJ'),
        onSaveSuccess: tell('BCCG'),
      });
    }
    isShowing = false;
  };
  scope.own(screenshot.listen(() => void offer()));
}

type Action = 'GBDJ' | 'FXDJ' | 'FX_FBDJ' | 'FX_LINEDJ' | 'FX_FZLJDJ' | 'FX_QXDJ' | 'BCDJ' | 'BCCG';
