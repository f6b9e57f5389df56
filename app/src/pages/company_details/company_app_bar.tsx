/*
 * Draws the company's name and actions over the page and fades with the controller's barsShown,
 * which reaches the stylesheet as the variable --shown. Logo and actions appear only as far as the
 * company has been loaded.
 */
import { useCssVariables, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './company_app_bar.module.css';
import type { CompanyDetailsController } from './company_details_controller';

/** Lies over the top of the page: clear with white icons, and white with dark ones once the header has passed. */
export const CompanyAppBar = observer(({ company }: { company: CompanyDetailsController }) => {
  // After an error the bar is fully shown whatever barsShown says, so that it stays readable on a
  // page without the header.
  const bar = useCssVariables(() => ({ '--shown': company.status === 'error' ? 1 : company.barsShown }));
  // Without a name there is no logo, which avoids an empty ring while loading. Collecting and
  // sharing wait for the status content.
  return (
    <div ref={bar} className={css.place}>
      <WrapperAppBar
        className={css.bar}
        title={
          <span className={css.title}>
            {company.info.name && <CompanyLogo url={company.info.logoUrl} size={56} hasRing />}
            <span className="line1">{company.info.name}</span>
          </span>
        }
        actions={
          company.status === 'content' && (
            <>
              <button
                type="button"
                className={css.icon}
                aria-label="收藏"
                onClick={company.share.onCollectTap}
              >
                <WrapperImage name="icon/icon_star_outline" size={24} color="currentcolor" />
              </button>
              <button type="button" className={css.icon} aria-label="分享" onClick={company.share.onShareTap}>
                <WrapperImage name="icon/icon_share" size={24} color="currentcolor" />
              </button>
            </>
          )
        }
      />
    </div>
  );
});
