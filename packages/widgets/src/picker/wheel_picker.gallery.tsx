/*
 * Shows the picker with one wheel, with four of unequal width and with no items. The indexes are
 * fixed and `onChanged` does nothing; the wheels still turn, because each keeps its current item
 * itself.
 */
import { WheelPicker } from './wheel_picker';

const cities = ['台北市', '新北市', '桃園市', '台中市', '台南市', '高雄市', '基隆市', '新竹市', '嘉義市'];
const counts = (unit: string) => Array.from({ length: 10 }, (_, i) => `${i + 1}${unit}`);
const kinds = ['新成屋', '預售屋', '中古屋', '毛胚屋', '老屋翻新（三十年以上）'];
const ignore = () => undefined;

export const gallery = {
  title: 'WheelPicker',
  demos: {
    'one wheel': {
      height: 195,
      demo: () => <WheelPicker wheels={[{ items: cities, index: 3, onChanged: ignore, label: '城市' }]} />,
    },
    'four wheels, the last one wider': {
      height: 195,
      // The shares add up to 9, so the last wheel is given 3/9 of the width for its longest text
      // of 11 letters.
      demo: () => (
        <WheelPicker
          wheels={[
            { items: counts('房'), index: 2, onChanged: ignore, label: '房', flex: 2 },
            { items: counts('廳'), index: 1, onChanged: ignore, label: '廳', flex: 2 },
            { items: counts('衛'), index: 1, onChanged: ignore, label: '衛', flex: 2 },
            { items: kinds, index: 4, onChanged: ignore, label: '屋況', flex: 3 },
          ]}
        />
      ),
    },
    'nothing to choose': {
      height: 195,
      demo: () => <WheelPicker wheels={[{ items: [], index: 0, onChanged: ignore, label: '城市' }]} />,
    },
  },
};
