import { type ReactNode, type RefObject, type TouchEvent, useRef } from 'react';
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
  const from = useRef({ clientX: 0, clientY: 0 });
  /** Also one that can't move the row, since it stands at its end. */
  const countSwipe = ({ changedTouches }: TouchEvent) => {
    const { clientX, clientY } = changedTouches[0];
    const [across, along] = [clientX - from.current.clientX, clientY - from.current.clientY].map(Math.abs);
    if (event && across > 5 && across > along) FirebaseEventV2.companyDetailElement(event);
  };
  return (
    <div
      ref={ref}
      className={`${css.row} ${className}`}
      onTouchStart={({ touches }) => {
        from.current = touches[0];
      }}
      onTouchEnd={countSwipe}
    >
      {children}
    </div>
  );
}
