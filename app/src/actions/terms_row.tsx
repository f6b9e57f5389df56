import { type ReactNode, useId } from 'react';
import { type Notice, openNotice } from './notice_page';
import css from './terms_row.module.css';

type TermsRowProps = {
  isAgreed: boolean;
  onSelected: (isAgreed: boolean) => void;
  /** What is agreed to; a tap on it ticks the box as well. */
  label: string;
  /** The rest, with its links. */
  children: ReactNode;
  className?: string;
};

/** A box to tick, and what is agreed to by it. */
export function TermsRow({ isAgreed, onSelected, label, children, className = '' }: TermsRowProps) {
  const id = useId();
  return (
    <div className={`${css.terms} ${className}`}>
      <input
        id={id}
        type="checkbox"
        checked={isAgreed}
        onChange={({ target }) => onSelected(target.checked)}
      />
      <p>
        <label htmlFor={id}>{label}</label>
        {children}
      </p>
    </div>
  );
}

/** Opens one of the platform's texts. */
export const NoticeLink = ({ notice, children }: { notice: Notice; children: string }) => (
  <button type="button" className={css.link} onClick={() => openNotice(notice)}>
    {children}
  </button>
);
