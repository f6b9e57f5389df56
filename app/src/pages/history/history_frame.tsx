/*
 * Shows a tab for each kind of history above a pager with the matching views, for the history page
 * and the picker alike. The controller's index drives both the tab bar and the pager, and each
 * reports back through a handler that sets it, so the two stay in step.
 */
import { RoundTabIndicator, SnapPager, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type HistoryController, historyTitles } from './history_controller';
import css from './history_frame.module.css';
import { historyViews } from './history_views';

/** A tab for each kind; a list is loaded when its tab is first seen, and stays as it was left. */
export const HistoryFrame = observer(({ history }: { history: HistoryController }) => {
  // The history page has 5 kinds, which fit side by side; the picker has 6, so its tabs scroll and
  // get a fixed width of 140.
  const { kinds, index } = history;
  return (
    <div className={css.frame}>
      <WrapperTabBar
        className={css.tabs}
        tabs={kinds.map((kind) => historyTitles[kind])}
        index={index}
        onTap={history.onTabBarClick}
        isScrollable={kinds.length > 5}
        labelPadding={0}
        labelWidth={kinds.length > 5 ? 140 : undefined}
        labelStyle={{ weight: 400 }}
        indicator={
          <RoundTabIndicator width={140} height={60} radius={30} color="var(--ground)" alignment="center" />
        }
      />
      <SnapPager className={css.pages} index={index} onPageChange={history.onPageChanged} isLazy>
        {kinds.map((kind) => {
          const View = historyViews[kind];
          return <View key={kind} history={history} />;
        })}
      </SnapPager>
    </div>
  );
});
