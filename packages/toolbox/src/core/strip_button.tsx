import type { ComponentType } from 'react';
import css from './strip_button.module.css';

type StripButtonProps = { icon: ComponentType<{ size: number }>; text: string; onTap: () => void };

/** An action at the right end of a title strip. */
export const StripButton = ({ icon: Icon, text, onTap }: StripButtonProps) => (
  <button type="button" className={css.button} onClick={onTap}>
    <Icon size={14} />
    {text}
  </button>
);
