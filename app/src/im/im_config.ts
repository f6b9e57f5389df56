import type { IMOptions } from '@atrio/larkpost_sdk';
import { testChatApp } from '@atrio/platform/test_settings';
import { EnvConfig } from '../settings/env_config';

declare global {
  interface ImportMetaEnv {
    /** The chat service, where it isn't the platform's own. */
    readonly VITE_IM_HOST?: string;
    readonly VITE_DEBUG_IM_HOST?: string;
    readonly VITE_IM_APP_ID?: string;
    /** Signs calls to the chat service. */
    readonly VITE_IM_APP_KEY?: string;
  }
}

const build = import.meta.env;

export const IMConfig = {
  /** Ends without a "/". */
  get host(): string {
    const setting = EnvConfig.env === 1 ? build.VITE_IM_HOST : build.VITE_DEBUG_IM_HOST;
    return (setting || `${EnvConfig.host}im`).replace(/\/+$/, '');
  },

  options: (token: string): IMOptions => ({
    appId: build.VITE_IM_APP_ID || testChatApp.id,
    appKey: build.VITE_IM_APP_KEY || testChatApp.key,
    baseUrl: `${IMConfig.host}/v2/`,
    socketUrl: `${IMConfig.host.replace(/^http/, 'ws')}/wss`,
    token,
    heartbeatInterval: 30,
    connectTimeout: 20,
    enableLog: EnvConfig.imLog,
  }),
};
