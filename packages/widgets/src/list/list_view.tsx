import { MvcSetting } from '@atrio/mvc';
import type { PagedLoader } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Waterfall, type WaterfallProps } from './waterfall';

type ListViewProps<Item> = Omit<WaterfallProps<Item>, 'items'> & {
  list: Pick<PagedLoader<Item>, 'status' | 'items'> & { refresh(): Promise<unknown> };
  /** Stands here until the first answer. */
  skeleton: ReactNode;
  empty?: ReactNode;
  /** Stands in for the list's own refresh after a failure. */
  onRetry?: () => void;
  /** For what stands in the place of an empty or failed list: its height. */
  noticeClassName?: string;
};

/**
 * What a list has to show, anywhere inside what scrolls: a skeleton, that it is empty, that it failed, or its
 * rows, of which it draws those near the screen. `children` draws one.
 */
export const ListView = observer(ListViewView) as typeof ListViewView;

function ListViewView<Item extends object>({
  list,
  skeleton,
  onRetry = () => void list.refresh(),
  empty = MvcSetting.statusEmpty(onRetry),
  noticeClassName,
  columns = 1,
  ...rows
}: ListViewProps<Item>) {
  switch (list.status) {
    case 'loading':
      return skeleton;
    case 'content':
      return <Waterfall items={list.items} columns={columns} {...rows} />;
    case 'empty':
      return <div className={noticeClassName}>{empty}</div>;
    case 'error':
      return <div className={noticeClassName}>{MvcSetting.statusError(onRetry)}</div>;
  }
}
