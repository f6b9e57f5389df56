import { BasePage } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import { ItemAdBanner } from '../../widgets/cards/item_ad_banner';
import { StrategyAppBar, useAppBarProgress } from './strategy_app_bar';
import { StrategyController } from './strategy_controller';
import { StrategyLeftList, StrategyRightList } from './strategy_lists';
import css from './strategy_page.module.css';
import { linkLists } from './strategy_scroll';
import { TopBanner } from './strategy_top_banner';

/** The decoration guide: a directory on the left, what belongs to its entries on the right. */
export const StrategyPage = BasePage({
  name: 'StrategyPage',
  binding: () => new StrategyController(),
  backgroundColor: '#768ea0',
  appBarHeight: 56,
  appBar: (strategy) => <StrategyAppBar strategy={strategy} />,
  body: (strategy) => <StrategyBody strategy={strategy} />,
  bottomBar: (strategy) => (
    <ItemAdBanner slot={strategy.bottomBanner} isNeedClose useSwiper={false} className={css.ad} />
  ),
});

/**
 * One scroller moves the items. Over it stands a frame of the same size with the header, which slides out of
 * it, and the panel's upper edge and directory, which come up with it.
 */
const StrategyBody = observer(({ strategy }: { strategy: StrategyController }) => {
  const scroller = useRef<HTMLDivElement>(null);
  const header = useRef<HTMLElement>(null);
  const directory = useRef<HTMLElement>(null);
  const items = useRef<HTMLDivElement>(null);
  const edge = useAppBarProgress(strategy);
  useLayoutEffect(
    () =>
      linkLists(
        {
          scroller: scroller.current!,
          header: header.current!,
          directory: directory.current!,
          items: items.current!,
        },
        strategy,
      ),
    [strategy],
  );

  const { record: guide, status } = strategy.guide;
  return (
    <div
      ref={scroller}
      className={css.scroller}
      data-status={guide?.groupList.length === 0 ? 'empty' : status}
    >
      <div className={css.frame}>
        <div>
          <TopBanner ref={header} strategy={strategy} />
          <div ref={edge} className={css.edge} />
          <StrategyLeftList ref={directory} strategy={strategy} />
        </div>
      </div>
      <div ref={items} className={css.items}>
        <StrategyRightList strategy={strategy} />
      </div>
    </div>
  );
});
