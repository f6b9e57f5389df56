/*
 * Holds the bounds and texts of the two range filters in `WorksMenus`. The error texts repeat
 * `min` and `max` as words, so they must change together.
 */
import type { RangeFilterSettings } from '@atrio/widgets';

/** Floor area, in 坪. */
export const sizeFilterSettings: RangeFilterSettings = {
  min: 10,
  max: 500,
  digits: 3,
  tooltipText: (value) => `${value}坪`,
  minHint: '輸入最小坪數',
  maxHint: '輸入最大坪數',
  minError: '最小坪數不能大於最大坪數\n且不能小於10',
  maxError: '最大坪數不能小於最小坪數\n且不能大於500',
};

/** Budget, in ten thousand NT$. */
export const budgetFilterSettings: RangeFilterSettings = {
  min: 30,
  max: 1000,
  digits: 4,
  // 300 reads as NT$300萬.
  tooltipText: (value) => `NT$${value}萬`,
  minHint: '輸入最低價',
  maxHint: '輸入最高價',
  minError: '最低價不能大於最高價\n且不能小於30',
  maxError: '最高價不能小於最低價\n且不能大於1000',
};
