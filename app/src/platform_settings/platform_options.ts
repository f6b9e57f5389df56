import { observableRef } from 'mobx';
import { send } from '../network';
import { type ServerConfigData, serverConfigManager } from './server_config';

/** The choices of a form. A page loads them when it opens; only who is faster waits for them. */
export class PlatformOptions {
  /** Absent until they have come. */
  @observableRef accessor all: ServerConfigData | undefined;

  readonly load = async (): Promise<ServerConfigData | undefined> => {
    this.all ??= await serverConfigManager.loadData();
    return this.all;
  };

  /** For a picker that opens now. Those that could not be loaded before are asked for again. */
  async get(): Promise<ServerConfigData | undefined> {
    const load = async () => {
      const options = await this.load();
      if (!options) throw new Error('The platform told no choices');
      return options;
    };
    return this.all ?? send(load, { mayStop: true, failed: '獲取失敗' });
  }
}
