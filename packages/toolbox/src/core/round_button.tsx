import css from './round_button.module.css';

type RoundButtonProps = { label: string; color: string; onTap: () => void };

/** The small coloured discs of a title strip; a finger finds them anywhere in the strip's height. */
export const RoundButton = ({ label, color, onTap }: RoundButtonProps) => (
  <button type="button" aria-label={label} className={css.button} onClick={onTap}>
    <i className={css.disc} style={{ backgroundColor: color }} />
  </button>
);
