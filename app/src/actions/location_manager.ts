import { SpManager } from '@atrio/cache';
import { logD } from '@atrio/log_wrapper';
import { geolocation, reverseGeocode } from '@atrio/plugins';
import { observable } from 'mobx';
import { whenScreenIsFree } from '../ui/free_screen';
import { showLocationAlert } from './location_alert';

declare global {
  interface ImportMetaEnv {
    /** The service that turns positions into addresses; without it no region is offered. */
    readonly VITE_GEOCODER_HOST?: string;
    readonly VITE_GEOCODER_KEY?: string;
  }
}

export const geocoderSettings = {
  host: import.meta.env.VITE_GEOCODER_HOST ?? '',
  key: import.meta.env.VITE_GEOCODER_KEY ?? '',
};

/** Where the user is. Distances shown on cards follow it. */
export class LocationManager {
  /** In degrees; 0 until a position has been found. */
  @observable accessor lastLongitude = 0;
  @observable accessor lastLatitude = 0;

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
    this.lastLongitude = longitude;
    this.lastLatitude = latitude;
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

const earthRadius = 6371;

/** In kilometres, along the surface. */
export function calculateDistance(
  longitude1: number,
  latitude1: number,
  longitude2: number,
  latitude2: number,
): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const halfSine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;
  const share =
    halfSine(latitude2 - latitude1) +
    Math.cos(radians(latitude1)) * Math.cos(radians(latitude2)) * halfSine(longitude2 - longitude1);
  return 2 * earthRadius * Math.asin(Math.sqrt(Math.min(1, share)));
}
