import { showSheet } from '@atrio/widgets';
import css from './choose_action.module.css';

type ChoiceLook<Key> = {
  /** The choice that can't be taken back. */
  warning?: Key;
  /** The choice that holds already. */
  current?: Key;
  /** Of the rows. */
  className?: string;
};

/**
 * A sheet that asks what to do, each choice with its label; "取消" stands below. Nothing is answered when none is
 * chosen.
 */
export function chooseAction<Key extends string>(
  labels: { readonly [Choice in Key]?: string },
  { warning, current, className = '' }: ChoiceLook<NoInfer<Key>> = {},
): Promise<Key | undefined> {
  const sheet = showSheet<Key>(
    <div className={`${css.choices} ${className}`}>
      {(Object.keys(labels) as Key[]).map((key) => (
        <button
          key={key}
          type="button"
          className={key === warning ? 'danger' : key === current ? 'brand' : undefined}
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
