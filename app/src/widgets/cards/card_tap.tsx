import css from './card.module.css';

/** Makes a whole card a button; `label` is what screen readers call it. */
export const CardTap = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <button type="button" className={css.tap} aria-label={label} onClick={onTap} />
);
