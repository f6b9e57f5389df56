/*
 * Serves the banners of the positions a client names, and registers devices for pushes.
 */
import { refuse } from '../core/api_error';
import { get, post } from '../core/endpoint';
import { banner } from '../replies/banner';
import { registerDevice } from '../stand_in/push_service';

export const startUpEndpoints = [
  get('v1/new_banners', ({ world, fields }) => {
    // Drops unknown names and also inherited ones such as 'toString', which a plain lookup would
    // find although they hold no banners.
    const positions = fields.texts('filter_name_en').filter((name) => Object.hasOwn(world.banners, name));
    return { data: positions.flatMap((name) => world.banners[name]).map(banner) };
  }),

  post('v1/devices', ({ run, device, user, fields }) => {
    const token = fields.text('device_token');
    if (!token) refuse('缺少推播代碼');
    registerDevice(run, device || token, token, user?.id);
    return { status: 200 };
  }),
];
