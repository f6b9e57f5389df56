import { IconCaretRightFilled } from '@tabler/icons-react';
import type { ReactNode } from 'react';
import css from './folding_section.module.css';

type FoldingSectionProps = { title: string; children: ReactNode };

/** Open at first; a tap on the title folds it. */
export const FoldingSection = ({ title, children }: FoldingSectionProps) => (
  <details className={css.section} open>
    <summary className={css.title}>
      {title}
      <IconCaretRightFilled size={26} className={css.arrow} />
    </summary>
    {children}
  </details>
);
