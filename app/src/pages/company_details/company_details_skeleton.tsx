import { CompanyAppBar } from './company_app_bar';
import type { CompanyDetailsController } from './company_details_controller';
import css from './company_details_skeleton.module.css';
import { HeaderSkeleton } from './company_header';

export const CompanyDetailsSkeleton = ({ company }: { company: CompanyDetailsController }) => (
  <div className={css.page} aria-busy="true">
    <CompanyAppBar company={company} />
    <HeaderSkeleton />
    <div className={css.card}>
      {[0, 1, 2, 3, 4].map((line) => (
        <i key={line} />
      ))}
    </div>
    <div className={css.card}>
      {[0, 1].map((line) => (
        <i key={line} />
      ))}
    </div>
  </div>
);
