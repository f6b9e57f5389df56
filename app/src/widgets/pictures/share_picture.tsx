import { showSheet } from '@atrio/widgets';
import type { OstraShareModel } from '../../actions/share_ext';
import { ShareDialog } from '../share';

/** Offers to share a picture; `tell` counts by which way it went. */
export function sharePicture(model: OstraShareModel, tell: (event: string) => void): void {
  const by = (way: string) => () => tell(`分享_${way}`);
  showSheet(
    <ShareDialog model={model} onFacebook={by('FB')} onLine={by('LINE')} onCopyLink={by('複製鏈接')} />,
  );
}
