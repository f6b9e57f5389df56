import { SpManager } from '@atrio/cache';
import { testSigningKey } from '@atrio/platform/test_settings';

declare global {
  /** The build's settings. Addresses are absolute; none is needed for the stand-in platform. */
  interface ImportMetaEnv {
    readonly VITE_API_HOST?: string;
    readonly VITE_DEBUG_API_HOST?: string;
    readonly VITE_DEV_API_HOST?: string;
    /** The mobile web pages. */
    readonly VITE_WEB_HOST?: string;
    readonly VITE_DEBUG_WEB_HOST?: string;
    readonly VITE_DEV_WEB_HOST?: string;
    /** Offered on the environment page. */
    readonly VITE_DEV_IP?: string;
    /** 32 hexadecimal digits with which calls are signed. */
    readonly VITE_SIGNING_KEY?: string;
  }
}

const build = import.meta.env;

/** Without settings the app talks to the platform that its own page came from, where all three have their place. */
const ownOrigin = globalThis.location?.origin ?? 'http://localhost';
const platform = (place: string, ...settings: (string | undefined)[]) => {
  const [host, mHost] = settings.map((setting) => `${setting || ownOrigin + place}/`.replace(/\/+$/, '/'));
  return { host, mHost };
};

const production = platform('', build.VITE_API_HOST, build.VITE_WEB_HOST);
const debug = platform('/debug', build.VITE_DEBUG_API_HOST, build.VITE_DEBUG_WEB_HOST);
const development = platform('/development', build.VITE_DEV_API_HOST, build.VITE_DEV_WEB_HOST);

const addresses = () => ({ 2: debug, 3: development })[EnvConfig.env] ?? production;

/**
 * Which platform the app talks to, and which developer switches are on. Each getter reads the stored
 * settings anew, so a change is seen at the next read.
 */
export const EnvConfig = {
  /** 1 production, 2 debug, 3 development. */
  get env() {
    return SpManager.getInt('Env') || 1;
  },
  /** Base address of the platform; ends with "/". */
  get host() {
    return addresses().host;
  },
  /** Base address of the mobile web pages; ends with "/". */
  get mHost() {
    return addresses().mHost;
  },
  get debug() {
    return EnvConfig.env === 2;
  },
  /** In seconds; a developer's own server may stand at a breakpoint. */
  get receiveTimeout() {
    return EnvConfig.env === 3 ? 120 : 15;
  },
  /** Chooses a developer's own server; sent whenever it is set. */
  get cookie() {
    return SpManager.getString('Env_Cookie');
  },
  get devIP() {
    return SpManager.getString('Env_Dev_IP', build.VITE_DEV_IP ?? '192.168.0.10');
  },
  signingKey: build.VITE_SIGNING_KEY || testSigningKey,

  get enableFloatBtn() {
    return SpManager.getBool('EnableFloatBtn');
  },
  get localLog() {
    return SpManager.getBool('DebugLogPrint');
  },
  get netWorkLog() {
    return SpManager.getBool('NetLogPrint');
  },
  get networkEvent() {
    return SpManager.getBool('UploadEventLocal');
  },
  get imLog() {
    return SpManager.getBool('ImLog');
  },
  get imageLog() {
    return SpManager.getBool('ImageLog');
  },

  get proxyIsOpen() {
    return SpManager.getBool('proxyIsOpen');
  },
  get proxyAddress() {
    return SpManager.getString('proxyAddress');
  },
  get proxyPort() {
    return SpManager.getString('proxyPort');
  },

  get customUserIsOpen() {
    return SpManager.getBool('customUserIsOpen');
  },
  get customUserIMEI() {
    return SpManager.getString('customUserIMEI');
  },
  get customUserToken() {
    return SpManager.getString('customUserToken');
  },
};
