/*
 * Shows one of two layers in the top bar: a search box while the picture is in view, or the page
 * title with a search icon once the works have come up. The fade between them follows the scroll
 * progress through a CSS variable, while a separate yes-or-no value decides which layer can be
 * used. Without a picture the bar is a title from the start.
 */
import { PageTitle, u } from '@atrio/toolkit';
import { AssetIcon, FittingText, useCssVariables, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import css from './find_style_app_bar.module.css';
import type { FindStyleController } from './find_style_controller';

/** A search box over the picture, which turns into a white title bar as the works come up. */
export const FindStyleAppBar = observer(({ findStyle }: { findStyle: FindStyleController }) => {
  const { styleClassList, hasPicture, isFloating, onSearchTap } = findStyle;
  const bar = useCssVariables(() => ({ '--float': findStyle.hasPicture ? findStyle.floatProgress : 1 }));
  // Switches once the progress exceeds 0.9, not at the very end of the fade. Both layers stay in
  // the document, and `inert` takes exactly one of them out of reach of taps and focus.
  const isTitle = isFloating || !hasPicture;

  return (
    <div ref={bar} className={css.frame} data-waiting={!styleClassList.length || undefined}>
      <WrapperAppBar
        className={css.bar}
        leading={
          <button
            type="button"
            className={css.back}
            aria-label="返回"
            onClick={findStyle.onNavigationBackClick}
          >
            <AssetIcon src="/assets/images/icon/icon_arrow_left.webp" size={u(36)} />
          </button>
        }
        title={
          <div className={css.layers}>
            <div className={css.title} inert={!isTitle}>
              <PageTitle>找風格</PageTitle>
              <button type="button" aria-label="搜索" onClick={onSearchTap}>
                <AssetIcon src="/assets/images/search/search_icon.webp" size={u(48)} />
              </button>
            </div>
            <button type="button" className={css.search} inert={isTitle} onClick={onSearchTap}>
              <WrapperImage name="search/search_icon" size={u(36)} color="#fff" />
              <FittingText text="風格、局部、顏色、作品或公司名" />
            </button>
          </div>
        }
      />
    </div>
  );
});
