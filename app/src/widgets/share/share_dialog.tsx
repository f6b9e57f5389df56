import { ToastManager, useLayer } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { reportManager } from '../../actions/report_manager';
import { type OstraShareModel, ShareManager } from '../../actions/share_ext';
import { askToReport } from '../dialogs/ask_to_report';
import css from './share_dialog.module.css';

type ShareDialogProps = {
  model: OstraShareModel;
  /** Called once the link has been copied. */
  onCopyLink?: () => void;
  onLine?: () => void;
  onFacebook?: () => void;
  /** Makes a poster; without it none is offered. */
  onPoster?: () => void;
  onCancel?: () => void;
};

/** The one share sheet: where a thing can go, and a way to report it. It closes before anything happens. */
export function ShareDialog({ model, onCopyLink, onLine, onFacebook, onPoster, onCancel }: ShareDialogProps) {
  const layer = useLayer();
  const target = (icon: string, label: string, act: () => void) => (
    <button
      type="button"
      onClick={() => {
        layer?.close();
        act();
      }}
    >
      <WrapperImage name={`share/${icon}`} className={css.icon} />
      {label}
    </button>
  );
  return (
    <div className={css.sheet}>
      <div className={css.targets}>
        {target('icon_share_fb', 'Facebook', () => {
          void ShareManager.shareToFacebook(model);
          onFacebook?.();
        })}
        {target('icon_share_line', 'Line', () => {
          void ShareManager.shareToLine(model);
          onLine?.();
        })}
        {target('icon_share_link', '複製鏈接', async () => {
          await ShareManager.copyToClipBoard(model);
          onCopyLink?.();
        })}
        {onPoster && target('icon_share_post', '生成海報', onPoster)}
        {canReport(model) && target('icon_share_report', '舉報', () => report(model))}
      </div>
      <button
        type="button"
        className={css.cancel}
        onClick={() => {
          onCancel?.();
          layer?.close();
        }}
      >
        取消
      </button>
    </div>
  );
}

const canReport = ({ type = 'other' }: OstraShareModel) => type !== 'other';

async function report({ type = 'other', sourceId = '' }: OstraShareModel) {
  if (!(await askToReport())) return;
  const result = await reportManager.reportResource(type, sourceId);
  if (result) ToastManager.show(result.isSuccess ? '舉報成功' : result.message);
}
