/*
 * Draws the guide's bar with its three buttons. Back and search go to the controller, while
 * sharing opens a sheet from here. The scroll code writes appBarProgress, and the hook hands it to
 * the stylesheet.
 */
import { FittingText, showSheet, useCssVariables, WrapperImage } from '@atrio/widgets';
import { ShareDialog } from '../../widgets/share';
import css from './strategy_app_bar.module.css';
import type { StrategyController } from './strategy_controller';

type StrategyProps = { strategy: StrategyController };

/** For what blends from the header's colour to the plain one: gives it the variable `--progress`. */
export function useAppBarProgress(strategy: StrategyController) {
  // Passed as a function, not as a number read once; the result is a ref that must be put on the
  // element to style.
  return useCssVariables(() => ({ '--progress': strategy.appBarProgress }));
}

export const StrategyAppBar = ({ strategy }: StrategyProps) => (
  <div ref={useAppBarProgress(strategy)} className={css.bar}>
    <button type="button" className={css.icon} aria-label="返回" onClick={strategy.onNavigationBackClick}>
      <WrapperImage name="icon/icon_arrow_left" size={24} color="currentcolor" />
    </button>
    <button type="button" className={css.search} onClick={strategy.onSearchTap}>
      <WrapperImage name="search/search_icon" size={16} color="currentcolor" />
      <FittingText text="風格、局部、顏色、作品或公司名" />
    </button>
    <button
      type="button"
      className={css.icon}
      aria-label="分享"
      onClick={() => onShareTap(strategy.guide.record?.shareUrl)}
    >
      <WrapperImage name="icon/icon_share" size={22} color="currentcolor" />
    </button>
  </div>
);

/**
 * Until the guide has loaded, link is undefined, and the sheet opens all the same.
 */
const onShareTap = (link?: string) => showSheet(<ShareDialog model={{ type: 'other', link }} />);
