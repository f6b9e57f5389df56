/*
 * Joins pulling to refresh, loading more and the rows of one list, with a common look for the
 * empty state. Both parts get the same `list`.
 */
import { PageStateEmpty } from '@atrio/toolkit';
import { ListView, WrapperEasyRefresh } from '@atrio/widgets';
import type { ComponentProps } from 'react';
import css from './centre_list.module.css';

type CentreListProps<Item extends object> = Pick<
  ComponentProps<typeof ListView<Item>>,
  'list' | 'skeleton' | 'children'
> & {
  emptyText: string;
  className?: string;
  /** These stand in for the list's own. */
  onRefresh?: () => Promise<unknown>;
  /**
   * Left undefined, it is passed on as such, whereas `onRefresh` falls back to the list's own
   * refresh.
   */
  onLoad?: () => Promise<unknown>;
};

/** One of the lists of the message centre. */
export function CentreList<Item extends object>({
  list,
  emptyText,
  className = '',
  onRefresh = () => list.refresh(),
  onLoad,
  ...rows
}: CentreListProps<Item>) {
  // Serves the failed and the empty list alike, and goes through a given `onRefresh`.
  const retry = () => void onRefresh();
  return (
    <WrapperEasyRefresh
      list={list}
      onRefresh={onRefresh}
      onLoad={onLoad}
      className={`${css.list} ${className}`}
    >
      <ListView
        list={list}
        onRetry={retry}
        empty={<PageStateEmpty text={emptyText} retry={retry} />}
        noticeClassName={css.notice}
        {...rows}
      />
    </WrapperEasyRefresh>
  );
}
