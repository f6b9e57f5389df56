/*
 * Offers three actions for a picture and a way to cancel; the caller supplies what each action
 * does, and cancelling runs none of them.
 */
import { useLayer } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import css from './save_dialog.module.css';

type SaveDialogProps = { onSaveToPhone: () => void; onSaveToBoard: () => void; onShare: () => void };

/** What can be done with a picture that was pressed long; shown in a sheet, which closes first. */
export function SaveDialog({ onSaveToPhone, onSaveToBoard, onShare }: SaveDialogProps) {
  const layer = useLayer();
  // The badge is optional and is left out where none is given.
  const tile = (icon: string, label: string, act: () => void, badge?: string) => (
    <button
      type="button"
      onClick={() => {
        // Closing comes before the action, so a layer that the action opens does not have to
        // compete with this one. Without a layer the action still runs.
        layer?.close();
        act();
      }}
    >
      <WrapperImage name={`save/${icon}`} className={css.icon} />
      {label}
      {badge && <span className={css.badge}>{badge}</span>}
    </button>
  );
  return (
    <div className={css.sheet}>
      <div className={css.tiles}>
        {tile('icon_save_phone', '保存到手機', onSaveToPhone)}
        {tile('icon_save_collection', '保存到靈感集', onSaveToBoard, '推薦')}
        {tile('icon_share_works', '分享', onShare)}
      </div>
      <button type="button" className={css.cancel} onClick={() => layer?.close()}>
        取消
      </button>
    </div>
  );
}
