/*
 * Draws the bar over an article, with an opacity that follows the scrolling. An unboxing article
 * shows its company there, others their title, and the controls change their look once the bar
 * counts as there. Scroll position, record and status come from the controller passed as
 * `article`.
 */
import { u } from '@atrio/toolkit';
import { CloseButton, useCssVariables, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './article_app_bar.module.css';
import type { SectionProps } from './article_sections';
import { ConsultButton } from './article_unbox';

/** Comes while the article is scrolled: its title, or whose home it shows. */
export const ArticleAppBar = observer(({ article }: SectionProps) => {
  const { scroll } = article;
  const detail = article.waitsFor.record;
  const bar = useCssVariables(() => ({ '--opacity': scroll.barOpacity }));
  // A computed tells its observers only when its result changes: from opacity 0.6 to 0.7 `isThere`
  // stays true, so reading it calls for no new render. `useMemo` keeps the same two between
  // renders. With the status 'error' the bar counts as there even at opacity 0.
  const looks = useMemo(
    () => ({
      isThere: computed(() => scroll.barOpacity > 0.5 || article.status === 'error'),
      canBeTapped: computed(() => scroll.barOpacity > 0),
    }),
    [article, scroll],
  );
  const isThere = looks.isThere.get();
  // Undefined while there is no record, so the bar starts with an empty title. Where it is set,
  // the company stays `inert` until the opacity leaves 0, and no close button is shown.
  const company = detail?.isUnboxing ? detail.company : undefined;
  return (
    <div ref={bar} className={css.place}>
      <WrapperAppBar
        className={company ? css.companyBar : css.bar}
        title={
          company ? (
            <div className={css.company} inert={!looks.canBeTapped.get()}>
              <button type="button" onClick={article.onCompanyInfoUnboxTap}>
                <CompanyLogo url={company.logo} size={56} hasRing />
                <span className="line1">{company.name}</span>
              </button>
              {detail?.hasCompany && <ConsultButton article={article} />}
            </div>
          ) : (
            <span className={`${css.title} line1`}>{detail?.name}</span>
          )
        }
        leading={
          <button type="button" className={css.icon} aria-label="返回" onClick={() => article.pop()}>
            {isThere ? (
              <WrapperImage name="icon/icon_arrow_left" size={u(44)} />
            ) : (
              <WrapperImage name="icon/icon_back_round" size={u(60)} />
            )}
          </button>
        }
        actions={
          article.canClose &&
          !company && (
            <CloseButton
              className={css.icon}
              size={26}
              color={isThere ? '#000' : '#fff'}
              onTap={article.onCloseTap}
            />
          )
        }
      />
    </div>
  );
});
