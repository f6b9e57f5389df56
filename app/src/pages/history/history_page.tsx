/*
 * Puts the history under a bar with a button that clears the kind in view. Bar and body share one
 * controller, so a change of tab in the body also changes what the button would clear.
 */
import { BasePage } from '@atrio/toolkit';
import { NavBar, WrapperImage } from '@atrio/widgets';
import { HistoryController } from './history_controller';
import { HistoryFrame } from './history_frame';
import css from './history_page.module.css';

/** What the user has looked at, by kind. */
export const HistoryPage = BasePage({
  name: 'HistoryPage',
  binding: () => new HistoryController(),
  // The button is there only while the list in view has items; clearing empties that list, and the
  // button goes with it.
  appBar: (history) => (
    <NavBar
      title="我看過的"
      actions={
        history.canClear && (
          <button
            type="button"
            className={css.clear}
            aria-label="清除紀錄"
            onClick={history.navigationClearSelect}
          >
            <WrapperImage name="history_clear" size={20} />
          </button>
        )
      }
    />
  ),
  body: (history) => <HistoryFrame history={history} />,
});
