import { readJson } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { logV } from '@atrio/log_wrapper';
import { strict } from '@atrio/network';
import { badge, type PushMessage } from '@atrio/plugins';
import { appJump } from '../actions/app_jump_manager';
import { AppJumpModel } from '../models/app_jump_model';
import { optionV2 } from '../network';
import { report } from '../statistics/report';
import { statisticsManager } from '../statistics/statistics_manager';
import { statisticsVisit } from '../statistics/statistics_visit';

export const ThirdPartyServices = {
  /** Opens the page of a message whose notification was tapped. */
  pushOnClick(message: PushMessage): void {
    logV(`Firebase message: ${JSON.stringify(message.data)}`);
    if (badge.get()) badge.set(badge.get() - 1);
    const jump = parseNotification(message);
    statisticsVisit.fromPush = statisticsManager.fromPush = true;
    appJump(jump);
    ThirdPartyServices.pushStatistics(jump.push_id, jump.push_type || 'group');
  },

  /** A message that starts the app comes before this run's token: it was sent to the last one's. */
  pushStatistics(push_id: string, type: string): void {
    void report('api/pushes/open', { push_id, type, reg_id: SpManager.getString('REGID') }, optionV2);
  },
};

/** The message's own fields go before those of its options. */
export function parseNotification({ data }: PushMessage): AppJumpModel {
  const jump = new AppJumpModel(readJson(data.options ?? ''));
  return Object.assign(jump, { page_type: strict.int(data.type), push_id: strict.text(data.push_id) });
}
