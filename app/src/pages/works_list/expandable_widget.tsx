import type { ReactNode } from 'react';
import css from './expandable_widget.module.css';

type ExpandableWidgetProps = { isExpanded: boolean; children: ReactNode };

/** Lets its content down from the upper edge, and draws it up again. */
export const ExpandableWidget = ({ isExpanded, children }: ExpandableWidgetProps) => (
  <div className={css.box} data-expanded={isExpanded} inert={!isExpanded}>
    <div className={css.content}>{children}</div>
  </div>
);
