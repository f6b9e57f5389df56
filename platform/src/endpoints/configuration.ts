/*
 * Serves the settings of the app: the option lists together with fixed display switches, the run's
 * time in whole seconds, the region tree, and a constant answer that no upgrade is due.
 */
import { get, patch } from '../core/endpoint';
import { option, region } from '../replies/option';

export const configurationEndpoints = [
  get('api/configs', ({ world, fields, origin }) => {
    const lists = Object.entries(world.options).map(([name, options]) => [name, options.map(option)]);
    // The fixed entries follow the spread, so they win over an option list of the same name.
    const all = {
      ...Object.fromEntries(lists),
      work_show_mode: 'detail',
      show_start_page: true,
      show_instruction_page: true,
      show_work_detail_message_form: false,
      ai_service: `${origin}/ai-service.html`,
    };
    const wanted = fields.texts('config_type');
    // Names that are not known are dropped without an error; asking for none at all gives
    // everything.
    return wanted.length === 0
      ? all
      : Object.fromEntries(
          wanted.filter((name) => Object.hasOwn(all, name)).map((name) => [name, all[name]]),
        );
  }),

  get('api/current_time', ({ run }) => ({ time: Math.floor(run.now() / 1000) })),

  get('v1/index_geo', ({ world }) => ({ region_tree: world.regions.map(region) })),

  // No version is newer than the one in use, so there is no notice to be read either.
  get('v1/upgrade_info', () => ({ id: 0, is_remind_upgrade: false })),
  patch('v1/upgrade_info/read', () => undefined),
];
