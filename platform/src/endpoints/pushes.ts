import { get, patch } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { jump } from '../replies/jump';
import { dayAndTime } from '../replies/taiwan_time';
import { markSeen } from './unread';

export const pushEndpoints = [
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
