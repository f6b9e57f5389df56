import type { Call } from '../core/call';
import { get, patch } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { perRun } from '../core/run';
import { jump } from '../replies/jump';
import { dayAndTime } from '../replies/taiwan_time';
import { markSeen } from './unread';

/** Devices that want no push messages, by their owners. */
const silent = perRun(() => new Set<string>());

/** Whether push messages come to the device that calls. */
export const takesPushes = ({ run, ownerKey }: Call): boolean => !silent(run).has(ownerKey);

export const pushEndpoints = [
  get('api/pushStatus', (call) => ({ is_open_push: takesPushes(call) })),

  patch('v1/devices/switch_push', ({ run, ownerKey, fields }) => {
    if (fields.text('is_close') === '1') silent(run).add(ownerKey);
    else silent(run).delete(ownerKey);
  }),

  get('api/user/pushes', (call) =>
    pageOf(call, call.world.pushes, (push) => ({
      title: push.title,
      type_cn: push.type,
      icon_color: push.iconColor,
      cover_img: push.cover,
      plan_time: dayAndTime(push.sentAt),
      open_app_params: jump(push.link),
    })),
  ),

  patch('api/user/read/pushes', (call) => markSeen(call, 'pushes')),
];
