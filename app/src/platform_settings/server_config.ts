import { flag, Model, many, text, texts } from '@atrio/network';
import { observable } from 'mobx';
import { formClient, optionV2, quietly } from '../network';

/** One choice in a filter or form. */
export class OptionData extends Model({
  id: text,
  value: text,
  /** Ids of the choices below this one. */
  children: texts,
  /** "r,g,b" of a colour. */
  rgb: text,
}) {
  @observable accessor selected = false;
}

const options = many(OptionData);

export class ServerConfigData extends Model({
  decoration_stage: options,
  style: options,
  space: options,
  size: options,
  budget: options,
  kind: options,
  room: options,
  hall: options,
  bath: options,
  region: options,
  element: options,
  img_colors: options,
  service_region: options,
  construction_stage: options,
  /** "switch" opens works in the works browser. */
  work_show_mode: text,
  show_start_page: flag.or(true),
  show_instruction_page: flag.or(true),
  show_work_detail_message_form: flag,
  ai_service: text,
}) {}

/** The choices that the platform offers, asked once per run. */
class ServerConfigManager {
  private loading?: Promise<unknown>;

  /** Nothing when loading failed; the next call tries again. Each caller gets options of its own to mark. */
  async loadData(): Promise<ServerConfigData | undefined> {
    this.loading ??= this.request();
    const reply = await this.loading;
    return reply ? new ServerConfigData(reply) : undefined;
  }

  private async request(): Promise<unknown> {
    const params = { config_type: Object.keys(ServerConfigData.fields) };
    const reply = await quietly(formClient.get('api/configs', { params, options: optionV2 }));
    if (!reply) this.loading = undefined;
    return reply;
  }
}

export const serverConfigManager = new ServerConfigManager();
