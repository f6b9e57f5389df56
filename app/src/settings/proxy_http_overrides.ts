import { logW } from '@atrio/log_wrapper';
import { EnvConfig } from './env_config';

/** The developer proxy. A web view takes its proxy from the system alone, so the app can only say so. */
export const ProxyHttpOverrides = {
  isAvailable: false,

  /** Names the address once for each comma-separated port, to be tried in this order; '' while it is off. */
  get rule(): string {
    const { proxyIsOpen, proxyAddress, proxyPort } = EnvConfig;
    if (!proxyIsOpen || !proxyAddress || !proxyPort) return '';
    const proxies = proxyPort.split(',').map((port) => `PROXY ${proxyAddress}:${port}`);
    return proxies.join('; ');
  },

  configProxy(): void {
    const { rule } = ProxyHttpOverrides;
    if (rule) logW(`The app can't set a proxy here; enter it in the system's network settings: ${rule}`);
  },
};
