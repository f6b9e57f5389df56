/*
 * Gives AdEvent.logEvent one set of parameters for each case and checks that advertising and
 * analytics both get the same translated name and values.
 */
import { SpManager } from '@atrio/cache';
import { advertising, analytics } from '@atrio/plugins';
import { beforeAll, expect, it, vi } from 'vitest';
import { AdEvent, type AdEventParams } from './ad_event';

const logged = vi.spyOn(advertising, 'logEvent');
beforeAll(() => SpManager.init());

// The cases sit at the edges: 4 and 5 seconds fall on either side of the bound 5, text that is no
// whole number counts as 0, a value that already names its range stays, and placeholders drop out.
it.each<[AdEventParams, object]>([
  [{ STAY_TIME: 4 }, { dv_stay_time: '停留時間0-4秒' }],
  [{ STAY_TIME: 5 }, { dv_stay_time: '停留時間5-29秒' }],
  [{ STAY_TIME: 360 }, { dv_stay_time: '停留時間360秒以上' }],
  [{ STAY_TIME: 'long' }, { dv_stay_time: '停留時間0-4秒' }],
  [{ BUDGET: '300 萬' }, { dv_budget: '300萬' }],
  [{ BUDGET: 300 }, { dv_budget: '201-300萬' }],
  [{ BUDGET: 30 }, { dv_budget: '其他' }],
  [{ ACREAGE: '25 坪' }, { dv_acreage: '21-35坪' }],
  [{ ACREAGE: '10-20坪' }, { dv_acreage: '10-20坪' }],
  [{ ACREAGE: 11 }, { dv_acreage: '10-20坪' }],
  [{ ACREAGE: ' 坪', KIND: '無', STYLE: 'null', SPACE: '', COMPANY: undefined }, {}],
  [
    { CONVERSION: 'DIAL', LABEL: ['北歐風', '收納'] },
    { dv_conversion: '撥打電話', dv_label: '北歐風,收納' },
  ],
])('%o', (given, sent) => {
  const analysed = vi.spyOn(analytics, 'logEvent');
  AdEvent.logEvent('VIEW_WORKS', given);
  // Looks at the latest call alone, so calls from earlier cases don't matter.
  expect(logged).toHaveBeenLastCalledWith('BrowseWorks', sent);
  expect(analysed).toHaveBeenLastCalledWith('BrowseWorks', sent);
});
