import { type PagedLoader, PageStateEmpty, PageStateLoad } from '@atrio/toolkit';
import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { ListView } from './list_view';
import css from './scrolling_list.module.css';
import { WrapperEasyRefresh } from './wrapper_easy_refresh';

type ScrollingListProps<Item extends object> = Omit<
  ComponentProps<typeof ListView<Item>>,
  'list' | 'skeleton' | 'onRetry' | 'noticeClassName'
> &
  Pick<
    ComponentProps<typeof WrapperEasyRefresh>,
    'ref' | 'onRefresh' | 'onLoad' | 'footerColor' | 'floats'
  > & {
    // biome-ignore lint/suspicious/noExplicitAny: whatever it is asked with and answers
    list: PagedLoader<Item, any, any>;
    /** Stands here until the first answer; a plain sign of loading where there is none. */
    skeleton?: ReactNode;
    emptyText?: string;
    /** Scrolls with the rows, above them. */
    header?: ReactNode;
    /** Of all that scrolls; `className` is of the rows only. */
    scrollerClassName?: string;
  };

/**
 * All of a page that is a server list: it asks for its first page, is refreshed by a pull, loads more at its end,
 * and says when it is empty or could not be loaded. `children` draws a row.
 */
export function ScrollingList<Item extends object>({
  list,
  skeleton = (
    <div className={css.notice}>
      <PageStateLoad />
    </div>
  ),
  emptyText,
  header,
  ref,
  onRefresh = () => list.refresh(),
  onLoad,
  footerColor,
  floats,
  scrollerClassName,
  ...rows
}: ScrollingListProps<Item>) {
  useEffect(() => list.begin(), [list]);
  const retry = () => void (onRefresh ? onRefresh() : list.refresh());
  return (
    <WrapperEasyRefresh
      ref={ref}
      list={list}
      onRefresh={onRefresh}
      onLoad={onLoad}
      footerColor={footerColor}
      floats={floats}
      className={scrollerClassName}
    >
      {header}
      <ListView
        list={list}
        skeleton={skeleton}
        onRetry={retry}
        empty={<PageStateEmpty text={emptyText} retry={retry} />}
        noticeClassName={css.notice}
        {...rows}
      />
    </WrapperEasyRefresh>
  );
}
