import { loadManager, ToastManager } from '@atrio/toolkit';
import { observableRef } from 'mobx';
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
    const options = this.all ?? (await loadManager.cover(this.load));
    if (!options) ToastManager.show('獲取失敗');
    return options;
  }
}
