import { useFirstAppearance } from '@atrio/widgets';
import { type ReactNode, useRef } from 'react';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import css from './company_module.module.css';

type CompanyModuleProps = {
  /** By which the tabs find it. */
  section: string;
  /** What the statistics call it, once it has been seen. */
  event: string;
  title?: string;
  /** Leads to all there is; none without `onMoreTap`. */
  more?: string;
  onMoreTap?: () => void;
  className?: string;
  children: ReactNode;
};

/** One white card of the page. */
export function CompanyModule({
  section,
  event,
  title,
  more = '查看全部',
  onMoreTap,
  className = '',
  children,
}: CompanyModuleProps) {
  const root = useRef<HTMLElement>(null);
  useFirstAppearance(root, root, () => FirebaseEventV2.companyDetailModuleExpose(event), 0.8);
  return (
    <section ref={root} data-section={section} aria-label={title} className={`${css.module} ${className}`}>
      {title && (
        <header className={css.head}>
          <h2>{title}</h2>
          {onMoreTap && (
            <button type="button" onClick={onMoreTap}>
              {more}
            </button>
          )}
        </header>
      )}
      {children}
    </section>
  );
}
