import type { ReactNode, RefObject } from 'react';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import css from './side_row.module.css';

type SideRowProps = {
  /** What the statistics call a swipe. */
  event?: string;
  className?: string;
  ref?: RefObject<HTMLDivElement | null>;
  children: ReactNode;
};

/** Cards beside each other, moved sideways by the finger. */
export function SideRow({ event, className = '', ref, children }: SideRowProps) {
  return (
    <div
      ref={ref}
      className={`${css.row} ${className}`}
      onScrollEnd={event ? () => FirebaseEventV2.companyDetailElement(event) : undefined}
    >
      {children}
    </div>
  );
}
