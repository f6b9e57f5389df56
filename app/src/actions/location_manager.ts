import { SpManager } from '@atrio/cache';
import { logD } from '@atrio/log_wrapper';
import { geolocation, reverseGeocode } from '@atrio/plugins';
import { userPosition } from '../models/user_position';
import { whenScreenIsFree } from '../ui/free_screen';
import { showLocationAlert } from './location_alert';

declare global {
  interface ImportMetaEnv {
    /** The service that turns positions into addresses; without it the stand-in platform does. */
    readonly VITE_GEOCODER_HOST?: string;
    readonly VITE_GEOCODER_KEY?: string;
  }
}

const { VITE_GEOCODER_HOST: host, VITE_GEOCODER_KEY: key = '' } = import.meta.env;

export const geocoderSettings = host
  ? { host, key }
  : { host: `${globalThis.location?.origin}/_stand_in/`, key: 'test' };

/** Finds out where the user is. */
class LocationManager {
  /**
   * Whether the user's exact whereabouts could be found. Why they can't be is explained once for each
   * reason, never again.
   */
  async getCurrentPosition(): Promise<boolean> {
    logD('--location-- 开始获取定位');
    const position = await geolocation.find();
    if (position === 'off') {
      logD('--location-- 未开启定位');
      await explainOnce('LocationNotOpen', '請開啟定位，以便更好的為您推薦附近的設計公司');
      return false;
    }
    if (position === 'denied') {
      logD('--location-- 用户禁用了定位权限');
      await explainOnce('LocationNotAllow', '請允許app獲取位置信息，以便更好的為您推薦附近的設計公司');
      return false;
    }
    const { longitude, latitude, isPrecise } = position;
    Object.assign(userPosition, { longitude, latitude });
    if (!isPrecise) return false;
    // Taiwan lies where both are positive: there the answer stands without telling anyone the position.
    return (longitude > 0 && latitude > 0) || (await reverseGeocode(position, geocoderSettings)).length > 0;
  }
}

export const locationManager = new LocationManager();

async function explainOnce(flag: 'LocationNotOpen' | 'LocationNotAllow', message: string): Promise<void> {
  if (SpManager.getBool(flag)) return;
  await whenScreenIsFree(() => showLocationAlert(message));
  SpManager.setBool(flag, true);
}
