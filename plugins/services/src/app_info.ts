import { clock, random } from '@atrio/basics';
import { secureStore } from './secure_store';

/** What tells devices apart; a browser that knows no better leaves its model empty. */
interface DeviceHints {
  model?: string;
  platformVersion?: string;
}

/** This app and this device. All texts are empty until `initInfo` has run, which needs the preferences. */
export class AppInfoManager {
  appVersion = '';
  buildNumber = '';
  deviceModel = '';
  systemVersion = '';
  /** The device's id at the platform. */
  fingerImei = '';
  /** The device's id in the chat. */
  appImei = '';

  async initInfo(build: { appVersion: string; buildNumber: string }): Promise<void> {
    Object.assign(this, build);
    const { model, platformVersion } = await deviceHints();
    this.deviceModel = model || 'browser';
    this.systemVersion = platformVersion || '0';
    this.fingerImei = lastingId('designUUID');
    this.appImei = lastingId('appDesignUUID');
  }
}

export const appInfo = new AppInfoManager();

async function deviceHints(): Promise<DeviceHints> {
  const { userAgent = '', userAgentData } = (globalThis.navigator ?? {}) as Navigator & {
    userAgentData?: { getHighEntropyValues(names: (keyof DeviceHints)[]): Promise<DeviceHints> };
  };
  const known = await userAgentData
    ?.getHighEntropyValues(['model', 'platformVersion'])
    .catch(() => undefined);
  if (known?.model) return known;
  const [, platformVersion, model] =
    /Android ([\d.]+); ([^;)]+?)(?: Build\/[^)]*|; wv)?\)/.exec(userAgent) ?? [];
  return { model, platformVersion: platformVersion ?? known?.platformVersion };
}

function lastingId(name: 'designUUID' | 'appDesignUUID'): string {
  const stored = secureStore
    .read(name)
    .replace(/[\r\n]/g, '')
    .toLowerCase();
  if (stored.length >= 22) return stored;
  const id = imeiNewBuilder();
  secureStore.write(name, id);
  return id;
}

const digits = '0123456789abcdef';

/** Random groups, then the moment of its making and a "t". */
export function imeiNewBuilder(): string {
  const moment = clock.now().toString(16).slice(0, 11);
  const last = `${moment}${random.text(11 - moment.length, digits)}t`;
  return [...[8, 4, 4, 4].map((length) => random.text(length, digits)), last].join('-');
}
