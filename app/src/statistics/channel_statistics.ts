import { SpManager } from '@atrio/cache';
import { appInfo, clipboard } from '@atrio/plugins';
import { report } from './report';

/** Tells the platform once which campaign led to this installation, and tries at each start until it has. */
export const ChannelStatistics = {
  async send(): Promise<void> {
    if (SpManager.getBool('ChannelStatistics')) return;
    const hash_value = SpManager.getString('ChannelStatisticsData') || attributionIn(await clipboard.peek());
    SpManager.setString('ChannelStatisticsData', hash_value);
    const call = { hash_value, os: 'android', os_version: appInfo.systemVersion };
    if (await report('v1/channel_stat', call)) SpManager.setBool('ChannelStatistics', true);
  },
};

/** The campaign's page leaves an anchor with its id on the clipboard. */
const attributionIn = (text: string) => /<a id="(\d{19})"/.exec(text)?.[1] ?? '';
