/*
 * Offers one button for each kind of sheet and shows the answer as a toast, so that results can be
 * checked by hand.
 */
import { showToast } from '@atrio/toolkit';
import {
  showCallTimePicker,
  showOptionPicker,
  showPatternPicker,
  showPlanTimePicker,
  showRegionPicker,
} from './picker_sheets';

/**
 * Returns a component that opens the sheet on a click. A cancelled sheet shows as "undefined",
 * since the template turns the missing result into text.
 */
const opens = (pick: () => Promise<unknown>) => () => (
  <button
    type="button"
    style={{ padding: 16 }}
    onClick={async () => showToast(`${JSON.stringify(await pick())}`)}
  >
    打開
  </button>
);
const options = (...names: string[]) => names.map((value) => ({ value }));

const home = {
  room: options('1房', '2房', '3房'),
  hall: options('1廳', '2廳'),
  bath: options('1衛', '2衛'),
  kind: options('新成屋', '預售屋', '老屋翻新'),
};

/**
 * Starting places count from 0: the month sheet opens at 2027年 and 3月.
 */
export const gallery = {
  title: 'Picker sheets',
  demos: {
    'a region': opens(() => showRegionPicker(options('台北市', '新北市', '桃園市'), 1)),
    'a home': opens(() => showPatternPicker(home, { room: 1, hall: 0, bath: 0, kind: 2 })),
    'a month': opens(() => showPlanTimePicker(['2027年', '2028年'], ['1月', '2月', '3月'], [0, 2])),
    'times of day': opens(() =>
      showCallTimePicker(['上午', '中午', '下午', '晚上'], [true, false, false, false]),
    ),
    'nothing to pick': opens(() => showOptionPicker([], 0)),
  },
};
