/*
 * Shows a sheet with a button for each entry of `labels` and one to cancel. A button closes the
 * sheet with its key, or with nothing, and `closed` passes that on to the caller.
 */
import css from './choose_photo_source.module.css';
import { showSheet } from './show_dialog';

/**
 * The keys are the answers callers get: a new entry adds a button and widens `PhotoSource`.
 */
const labels = { album: '相冊', camera: '相機' };
type PhotoSource = keyof typeof labels;

/** Asks where a photo comes from; nothing is answered when none is wanted. */
export function choosePhotoSource(): Promise<PhotoSource | undefined> {
  const sheet = showSheet<PhotoSource>(
    <div className={css.rows}>
      {(Object.keys(labels) as PhotoSource[]).map((source) => (
        <button key={source} type="button" onClick={() => sheet.close(source)}>
          {labels[source]}
        </button>
      ))}
      <button type="button" onClick={() => sheet.close()}>
        取消
      </button>
    </div>,
    { radius: 20 },
  );
  return sheet.closed;
}
