import { BasePage, EmbeddedPage, LayerBoundary, PageStateRequestError } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { CoachMark1, CoachMark2 } from './coach_marks';
import { TabBarItem } from './tab_bar_item';
import css from './tab_page.module.css';
import { TabsController } from './tabs_controller';

/** The app's main screen: the tabs and the bar to switch them. */
export const TabPage = BasePage({
  name: 'TabPage',
  binding: () => new TabsController(),
  backgroundColor: 'var(--ground)',
  body: (tabs) => (
    <div className={css.frame}>
      <nav className={css.bar}>
        {tabs.barItems.map((item, index) => (
          <button
            key={item.type}
            type="button"
            className={css.item}
            aria-current={index === tabs.selectedIndex ? 'page' : undefined}
            onClick={() => tabs.onBottomBarItemTap(index)}
          >
            <TabBarItem item={item} isSelected={index === tabs.selectedIndex} />
          </button>
        ))}
      </nav>
      <TabPages tabs={tabs} />
      {tabs.coachMark === 1 && <CoachMark1 tabs={tabs} />}
      {tabs.coachMark === 2 && <CoachMark2 tabs={tabs} />}
    </div>
  ),
});

/** A tab is built when it is first selected, and stays as it was left. One that can't be opened leaves the others. */
const TabPages = observer(({ tabs }: { tabs: TabsController }) => {
  const [visited] = useState(() => new Set<string>());
  const selected = tabs.items[tabs.selectedIndex]?.page;
  visited.add(selected);
  // What leads from one tab to another has gone with its own: the frame takes the focus, and is read out.
  useLayoutEffect(() => {
    const left = document.activeElement?.closest('[hidden]');
    left?.closest<HTMLElement>('[role=group]')?.focus({ preventScroll: true });
  }, [selected]);
  return tabs.items
    .filter(({ page }) => visited.has(page))
    .map(({ page }) => (
      <div key={page} className={css.tab} hidden={page !== selected}>
        <LayerBoundary broken={(retry) => <PageStateRequestError retry={retry} />}>
          <EmbeddedPage name={page} />
        </LayerBoundary>
      </div>
    ));
});
