/*
 * Tells a device whether it takes pushes, lets it switch them on or off, and lists the pushes
 * sent. Paging through the list marks nothing as seen; the client does that with a call of its
 * own. Any `is_close` other than '1' switches them on.
 */
import { get, patch } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { jump } from '../replies/jump';
import { dayAndTime } from '../replies/taiwan_time';
import { switchPushes, takesPushes } from '../stand_in/push_service';
import { markSeen } from './unread';

export const pushEndpoints = [
  get('api/pushStatus', (call) => ({ is_open_push: takesPushes(call) })),

  patch('v1/devices/switch_push', ({ run, device, fields }) =>
    switchPushes(run, device, fields.text('is_close') !== '1'),
  ),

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
