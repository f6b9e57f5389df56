import css from './card.module.css';

type CardTapProps = {
  /** What screen readers call it. */
  label: string;
  /** Of a card that can be ticked. */
  isTicked?: boolean;
  onTap: () => void;
};

/** Makes a whole card a button. */
export const CardTap = ({ label, isTicked, onTap }: CardTapProps) => (
  <button type="button" className={css.tap} aria-label={label} aria-pressed={isTicked} onClick={onTap} />
);
