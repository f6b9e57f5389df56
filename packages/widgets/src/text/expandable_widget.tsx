import type { ReactNode } from 'react';
import { WrapperImage } from '../media';
import css from './expandable_widget.module.css';

type ExpandableWidgetProps = {
  /** Held by the page, so that it lasts as long as the page does. */
  isOpen: boolean;
  /** Shows a strip with this text below, which opens and closes the panel. */
  text?: string;
  /** Told of a tap on the strip. */
  onExpand?: (isOpen: boolean) => void;
  className?: string;
  children: ReactNode;
};

/** Content that slides open and shut, lower edge first: filters above a list, more of a text. */
export function ExpandableWidget({
  isOpen,
  text,
  onExpand,
  className = '',
  children,
}: ExpandableWidgetProps) {
  return (
    <div className={`${css.panel} ${className}`} data-open={isOpen || undefined}>
      <div className={css.place} inert={!isOpen}>
        <div className={css.content}>{children}</div>
      </div>
      {text !== undefined && (
        <button
          type="button"
          className={css.strip}
          aria-expanded={isOpen}
          onClick={() => onExpand?.(!isOpen)}
        >
          {!isOpen && text}
          <WrapperImage
            name={isOpen ? 'icon/icon_arrow_up' : 'icon/icon_arrow_down'}
            size={isOpen ? 12 : 10}
          />
        </button>
      )}
    </div>
  );
}
