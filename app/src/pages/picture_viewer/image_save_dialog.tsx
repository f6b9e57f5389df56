import { useLayer } from '@atrio/toolkit';
import css from './image_save_dialog.module.css';

type ImageSaveDialogProps = { onSave: () => void; onCancel: () => void };

/** Offers to save a picture that was pressed long; shown in a sheet, which closes first. */
export function ImageSaveDialog({ onSave, onCancel }: ImageSaveDialogProps) {
  const layer = useLayer();
  const closeAnd = (act: () => void) => () => {
    layer?.close();
    act();
  };
  return (
    <div className={css.sheet}>
      <button type="button" onClick={closeAnd(onSave)}>
        保存到手機
      </button>
      <button type="button" className={css.cancel} onClick={closeAnd(onCancel)}>
        取消
      </button>
    </div>
  );
}
