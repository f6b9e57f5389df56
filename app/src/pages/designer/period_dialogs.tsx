// What the data board asks: the figures of which days to show, or to have sent.
import { showDialog } from '@atrio/widgets';
import { chooseAction } from '../../widgets/dialogs';
import { type Period, periods } from './data_board';
import type { DesignerBussinessModel } from './designer_info_bean';
import css from './period_dialogs.module.css';

/** The sheet offers more than periods. */
export const choosePeriod = (current: Period, { isShow, name }: DesignerBussinessModel) =>
  chooseAction(
    { ...periods, export: '導出數據', ...(isShow && { offer: name }) },
    { current, className: css.periods },
  );

export function chooseExport(): Promise<Period | undefined> {
  const dialog = showDialog<Period>(
    <div className={css.export}>
      <h2>導出數據</h2>
      <p>{'數據將發送到您\n註冊的郵箱'}</p>
      {(Object.keys(periods) as Period[]).map((period) => (
        <button key={period} type="button" onClick={() => dialog.close(period)}>
          {periods[period]}
        </button>
      ))}
      <button type="button" className="ink3" onClick={() => dialog.close()}>
        取消
      </button>
    </div>,
  );
  return dialog.closed;
}
