import { BasePage } from '@atrio/toolkit';
import { NavBar } from '@atrio/widgets';
import { HistoryFrame } from './history_frame';
import css from './history_page.module.css';
import { HistoryPickerController } from './history_picker_controller';

/** The browsing history with ticks: for what is to go into a board. */
export const HistoryPickerPage = BasePage({
  name: 'HistoryPickerPage',
  binding: () => new HistoryPickerController(),
  appBar: (history) => (
    <NavBar
      title="我看過的"
      actions={
        <button type="button" className={css.finish} onClick={history.onFinishTap}>
          完成
        </button>
      }
    />
  ),
  body: (history) => <HistoryFrame history={history} />,
});
