import { loadManager, ToastManager } from '@atrio/toolkit';
import { type ServerConfigData, serverConfigManager } from '../../platform_settings/server_config';

/** The choices of a form. They are fetched with the page; only who is faster waits for them. */
export class PlatformOptions {
  private config?: ServerConfigData;

  constructor() {
    void this.load();
  }

  async get(): Promise<ServerConfigData | undefined> {
    const config = this.config ?? (await loadManager.cover(this.load));
    if (!config) ToastManager.show('獲取失敗');
    return config;
  }

  private readonly load = async () => (this.config ??= await serverConfigManager.loadData());
}
