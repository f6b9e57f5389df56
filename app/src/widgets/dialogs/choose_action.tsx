import { showBottomDialog } from '@atrio/widgets';
import css from './choose_action.module.css';

/**
 * A sheet that asks what to do, each choice with its label; "取消" stands below. Nothing is answered when none is
 * chosen. `warning` names the choice that can't be taken back.
 */
export function chooseAction<Key extends string>(
  labels: Record<Key, string>,
  { warning }: { warning?: NoInfer<Key> } = {},
): Promise<Key | undefined> {
  const sheet = showBottomDialog<Key>(
    <div className={css.choices}>
      {(Object.keys(labels) as Key[]).map((key) => (
        <button
          key={key}
          type="button"
          className={key === warning ? 'danger' : undefined}
          onClick={() => sheet.close(key)}
        >
          {labels[key]}
        </button>
      ))}
      <button type="button" className={css.cancel} onClick={() => sheet.close()}>
        取消
      </button>
    </div>,
    { radius: 20 },
  );
  return sheet.closed;
}
