import { refuse } from '../core/api_error';
import { get, post } from '../core/endpoint';
import { perRun } from '../core/run';
import { banner } from '../replies/banner';

/** Where pushes can reach a device, by device id. */
const pushTokens = perRun(() => new Map<string, string>());

export const startUpEndpoints = [
  get('v1/new_banners', ({ world, fields }) => {
    const positions = fields.texts('filter_name_en').filter((name) => Object.hasOwn(world.banners, name));
    return { data: positions.flatMap((name) => world.banners[name]).map(banner) };
  }),

  get('api/popboxs/customize', () => ({ data: { popboxs: [] } })),

  post('v1/devices', ({ run, device, fields }) => {
    const token = fields.text('device_token');
    if (!token) refuse('缺少推播代碼');
    pushTokens(run).set(device, token);
    return { status: 200 };
  }),
];
