import type { CSSProperties, ReactNode } from 'react';
import css from './bubble_box.module.css';

type BubbleBoxProps = {
  color: string;
  /** CSS lengths, as all the others. */
  radius: string;
  /** How far the arrow stands out. */
  arrowSize: string;
  /** The side that the arrow is on. */
  arrowDirection?: 'left' | 'right' | 'top' | 'bottom';
  /** Where on that side it sits, counted from its top or left end. */
  arrowAlignment?: 'start' | 'center' | 'end';
  arrowOffset?: string;
  /** Sets padding and width of the bubble's body. */
  className?: string;
  children: ReactNode;
};

/** A speech bubble around a text. */
export function BubbleBox({
  color,
  radius,
  arrowSize,
  arrowDirection = 'left',
  arrowAlignment = 'start',
  arrowOffset = '0px',
  className = '',
  children,
}: BubbleBoxProps) {
  const style = {
    '--arrow': arrowSize,
    '--arrow-offset': arrowOffset,
    backgroundColor: color,
    borderRadius: radius,
  } as CSSProperties;
  return (
    <div className={`${css.bubble} ${css[arrowDirection]} ${css[arrowAlignment]} ${className}`} style={style}>
      {children}
    </div>
  );
}
