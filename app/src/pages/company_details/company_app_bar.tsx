import { WrapperAppBar, WrapperImage } from '@atrio/widgets';
import type { Ref } from 'react';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './company_app_bar.module.css';
import type { CompanyDetailsController } from './company_details_controller';

type CompanyAppBarProps = {
  company: CompanyDetailsController;
  className?: string;
  ref?: Ref<HTMLDivElement>;
};

/** Lies over the top of the page: clear with white icons, or as solid as `--shown` says, from 0 to 1. */
export const CompanyAppBar = ({ company, className = '', ref }: CompanyAppBarProps) => (
  <div ref={ref} className={`${css.place} ${className}`}>
    <WrapperAppBar
      className={css.bar}
      title={
        <span className={css.title}>
          <CompanyLogo url={company.info.logoUrl} size={56} hasRing />
          <span className="line1">{company.info.name}</span>
        </span>
      }
      actions={
        company.status === 'content' && (
          <>
            <button type="button" className={css.icon} aria-label="收藏" onClick={company.share.onCollectTap}>
              <WrapperImage name="company/company_detail_collect" size={24} color="currentcolor" />
            </button>
            <button type="button" className={css.icon} aria-label="分享" onClick={company.share.onShareTap}>
              <WrapperImage name="company/company_detail_share" size={24} color="currentcolor" />
            </button>
          </>
        )
      }
    />
  </div>
);
