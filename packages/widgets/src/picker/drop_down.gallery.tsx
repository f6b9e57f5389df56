/*
 * Sets up two sample filter bars for the gallery, one whose titles take on the chosen texts and
 * one whose pills only light up. The choices, the range and the two controllers live at module
 * level, so they outlast a single rendering of a demo. A confirmed panel hands its items to a
 * small adapter, which turns them into a header status and closes the menu through the controller.
 * Titles and panels are matched by place alone, so both lists must keep the same order.
 */
import { showToast } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import { chosenStatus, DropDownChoices, type DropDownItem } from './drop_down_choices';
import { DropDownController } from './drop_down_controller';
import { DropDownHeader } from './drop_down_header';
import { DropDownCascadeList, DropDownGrid, DropDownList } from './drop_down_panels';
import { DropDownRange } from './drop_down_range';
import { DropDownView } from './drop_down_view';
import { RangeFilter } from './range_filter';

type Option = { id: number };

/**
 * The ids are places within one call and start again at 0 in the next: 台北市 and 台中市 both get 0.
 * Ticks compare the item objects, so equal ids don't clash.
 */
const itemsOf = (texts: string): DropDownItem<Option>[] =>
  texts.split(' ').map((text, id) => ({ text, data: { id } }));
const all: DropDownItem<Option> = { text: '不限', standsAlone: 'menu' };

const kinds = new DropDownChoices<Option>({ max: 20 });
kinds.setItems([all, ...itemsOf('新成屋 預售屋 中古屋 毛胚屋 老屋翻新 商業空間 辦公室')]);

const regions = new DropDownChoices<Option>({ max: 50 });
regions.setGroups([
  { text: '全台灣', items: [{ text: '全部', standsAlone: 'menu' }] },
  {
    text: '北部',
    items: [{ text: '不限', standsAlone: 'group' }, ...itemsOf('台北市 新北市 基隆市 桃園市')],
  },
  { text: '中部', items: [{ text: '不限', standsAlone: 'group' }, ...itemsOf('台中市 彰化縣 南投縣')] },
  { text: '南部', items: [{ text: '不限', standsAlone: 'group' }, ...itemsOf('台南市 高雄市 屏東縣')] },
]);

const addresses = new DropDownChoices<Option>();
addresses.setGroups([
  { text: '北部', items: itemsOf('台北市 新北市 基隆市 桃園市') },
  { text: '中部', items: itemsOf('台中市 彰化縣 南投縣') },
]);

/**
 * Without `max` only one item can be ticked, so the grid confirms on the first tap. 不限 is an
 * ordinary item here, with id 0.
 */
const budgets = new DropDownChoices<Option>();
budgets.setItems(itemsOf('不限 50萬以下 50-100萬 100-200萬 200-300萬 300萬以上'));

/**
 * With 現代風 and 北歐風 ticked, 日式風 only brings up the toast. 不限 still gets in, because it drives out
 * both before the limit is checked.
 */
const styles = new DropDownChoices<Option>({ max: 2, onLimitExceeded: () => showToast('最多選擇兩項') });
styles.setItems([all, ...itemsOf('現代風 北歐風 日式風 工業風 鄉村風 輕奢風 混搭風 古典風')]);

const spaces = new DropDownChoices<Option>({ max: 20 });
spaces.setItems([
  { text: '全部', standsAlone: 'menu' },
  ...itemsOf('客廳 餐廳 廚房 臥室 書房 浴室 玄關 陽台'),
]);

const size = new RangeFilter<Option>({
  min: 10,
  max: 500,
  digits: 3,
  tooltipText: (value) => `${value}坪`,
  minHint: '輸入最小坪數',
  maxHint: '輸入最大坪數',
  minError: '最小坪數不能大於最大坪數\n且不能小於10',
  maxError: '最大坪數不能小於最小坪數\n且不能大於500',
});
size.presets = itemsOf('20坪以下 20-30坪 30-40坪 40-50坪 50-80坪 80坪以上');

type FiltersProps = { controller: DropDownController; look?: 'pills'; panels: ReactNode[] };

const Filters = ({ controller, look, panels }: FiltersProps) => (
  <>
    <DropDownHeader controller={controller} look={look} />
    <div style={{ padding: 20, color: '#999' }}>這裡是列表</div>
    <DropDownView controller={controller} top={look ? '52px' : '44px'} panels={panels} />
  </>
);

/**
 * Each title's index picks its status in the header and its panel in the view.
 */
const company = new DropDownController(['公司地址', '預算', '風格']);
const works = new DropDownController(['地區', '屋況', '坪數', '空間']);
/**
 * Two items give a title such as 現代風/北歐風; an empty list gives an empty text, for which the header
 * shows the title again.
 */
const named = { hide: (items: DropDownItem<Option>[]) => company.hide(chosenStatus(items)) };
/**
 * Sends no text, so the pill keeps its title. A confirmed 不限 counts as an item and lights the pill
 * too.
 */
const marked = { hide: (items: DropDownItem<Option>[]) => works.hide({ isHighlighted: items.length > 0 }) };

export const gallery = {
  title: 'DropDownFilters',
  demos: {
    'titles that name the choice': {
      height: 380,
      demo: () => (
        <Filters
          controller={company}
          panels={[
            <DropDownCascadeList key={0} choices={addresses} onConfirm={named.hide} />,
            <DropDownGrid key={1} title="裝修預算" choices={budgets} onConfirm={named.hide} />,
            <DropDownGrid
              key={2}
              title="裝修風格"
              choices={styles}
              onConfirm={named.hide}
              confirmText="篩選"
            />,
          ]}
        />
      ),
    },
    'pills that only light up': {
      height: 460,
      demo: () => (
        <Filters
          controller={works}
          look="pills"
          panels={[
            <DropDownCascadeList key={0} choices={regions} onConfirm={marked.hide} greyGroups="others" />,
            <DropDownList key={1} choices={kinds} onConfirm={marked.hide} />,
            <DropDownRange
              key={2}
              filter={size}
              onConfirm={() => works.hide({ isHighlighted: Boolean(size.typedRange ?? size.option) })}
            />,
            <DropDownGrid key={3} choices={spaces} onConfirm={marked.hide} confirmText="篩選" />,
          ]}
        />
      ),
    },
  },
};
