import { u } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import css from './wrapper_text_button.module.css';

type IconPosition = 'left' | 'right' | 'top' | 'bottom';

type WrapperTextButtonProps = {
  text?: string;
  /** In place of the text. */
  children?: ReactNode;
  icon?: ReactNode;
  iconPosition?: IconPosition;
  /** Between icon and text, in design units. */
  iconSpacing?: number;
  /** A button that is off is drawn at half strength and does nothing. */
  enable?: boolean;
  onPressed?: () => void;
  /** The look. */
  className?: string;
  'aria-label'?: string;
};

/** A plain button: a text, an icon beside it if there is one, and the look of the caller's class. */
export function WrapperTextButton({
  text,
  children = text,
  icon,
  iconPosition = 'left',
  iconSpacing = 8,
  enable = true,
  onPressed,
  className = '',
  ...rest
}: WrapperTextButtonProps) {
  return (
    <button
      {...rest}
      type="button"
      className={`${css.button} ${css[iconPosition]} ${className}`}
      style={{ gap: u(iconSpacing) }}
      aria-disabled={!enable}
      onClick={() => enable && onPressed?.()}
    >
      {icon}
      {children && <span className={css.label}>{children}</span>}
    </button>
  );
}
