import { useLayer } from '@atrio/toolkit';
import css from './action_sheet.module.css';

type Action = {
  label: string;
  isDanger?: boolean;
  /** The sheet closes then, unless this answers false. */
  act: () => unknown;
};

/** What can be done, one row for each, and a way out. */
export function ActionSheet({ actions }: { actions: readonly Action[] }) {
  const layer = useLayer();
  return (
    <div className={css.sheet}>
      {actions.map(({ label, isDanger, act }) => (
        <button
          key={label}
          type="button"
          data-danger={isDanger}
          onClick={async () => {
            if ((await act()) !== false) layer?.close();
          }}
        >
          {label}
        </button>
      ))}
      <button type="button" className={css.cancel} onClick={() => layer?.close()}>
        取消
      </button>
    </div>
  );
}
