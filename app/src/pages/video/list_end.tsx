import type { RefreshNotifier } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import css from './list_end.module.css';

type ListEndProps = {
  list: RefreshNotifier<unknown>;
  onMoreTap: () => void;
  /** Beside the words that ask for more. */
  icon?: ReactNode;
};

/** The end of a list that goes on when its reader asks for it. */
export const ListEnd = observer(({ list, onMoreTap, icon }: ListEndProps) => {
  const { status, footer } = list;
  if (status === 'loading' || footer === 'loading') return <p className={css.more}>加載中...</p>;
  if (status === 'empty' || footer === 'ended') return <p className={css.end}>沒有更多了~</p>;
  return status === 'error' ? (
    <button type="button" className={css.more} onClick={() => list.refresh()}>
      請求錯誤，請重試
    </button>
  ) : (
    <button type="button" className={css.more} onClick={onMoreTap}>
      更多評論
      {icon}
    </button>
  );
});
