import { type ListStatus, PageStateEmpty, PageStateRequestError } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { createContext, type ReactNode, useContext } from 'react';
import { BallPulseFooter, type PagedList } from './ball_pulse_footer';
import { Waterfall, type WaterfallProps } from './waterfall';

type ListViewProps<Item> = Omit<WaterfallProps<Item>, 'items'> & {
  list: PagedList & {
    readonly status: ListStatus;
    readonly items: readonly Item[];
    readonly failure?: unknown;
  };
  /** The rows, where something else stands among the list's own entries. */
  items?: readonly Item[];
  /** Stands here until the first answer. */
  skeleton: ReactNode;
  empty?: ReactNode;
  /** Stands in for the list's own refresh after a failure. */
  onRetry?: () => void;
  /** Around the rows. */
  className?: string;
  /** Around what stands in the place of an empty or failed list. */
  noticeClassName?: string;
};

/** Whether what scrolls the list ends with its footer already. */
export const HasFooter = createContext(false);

/**
 * All of a server list, anywhere inside what scrolls: a skeleton, that it is empty, that it failed, or its rows.
 * `children` draws one of them, when it comes near the screen; the end of the list loads the next page.
 */
export const ListView = observer(ListViewView) as typeof ListViewView;

function ListViewView<Item extends object>({ list, ...props }: ListViewProps<Item>) {
  const hasFooter = useContext(HasFooter);
  return (
    <>
      <Place list={list} {...props} />
      {!hasFooter && <BallPulseFooter list={list} />}
    </>
  );
}

const Place = observer(PlaceView) as typeof PlaceView;

function PlaceView<Item extends object>({
  list,
  items = list.items,
  skeleton,
  onRetry = () => void list.refresh(),
  empty = <PageStateEmpty text="沒有符合條件的內容" />,
  className,
  noticeClassName,
  columns = 1,
  ...rows
}: ListViewProps<Item>) {
  switch (list.status) {
    case 'loading':
      return skeleton;
    case 'content':
      return (
        <div className={className} role="feed">
          <Waterfall {...rows} items={items} columns={columns} />
        </div>
      );
    case 'empty':
      return <div className={noticeClassName}>{empty}</div>;
    case 'error':
      return (
        <div className={noticeClassName}>
          {/* It asks again by itself, too: whoever comes second has nothing to do. */}
          <PageStateRequestError retry={() => list.isRefreshing || onRetry()} failure={list.failure} />
        </div>
      );
  }
}
