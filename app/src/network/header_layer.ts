import { DateManager, getRandomStr } from '@atrio/basics';
import type { Layer } from '@atrio/network';
import { appInfo } from '@atrio/plugins';
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { EnvConfig } from '../settings/env_config';
import { currentRegion } from '../user/current_region';
import { userInfoManager } from '../user/user_info_manager';

/** Signs a call and says who is calling, from which device and region. */
export const headerLayer: Layer = (request, next) => {
  const headers = new Headers(request.headers);
  const set = (name: string, value: string) =>
    value ? headers.set(name, ascii(value)) : headers.delete(name);

  const timeStamp = DateManager.currentTime();
  const nonce = getRandomStr();
  // Browsers keep `User-Agent` and `cookie` to themselves; the platform reads these two in their place.
  set('x-client-user-agent', userAgent());
  set('x-client-cookie', EnvConfig.cookie);
  set('time-stamp', timeStamp);
  set('nonce', nonce);
  set('sign', bytesToHex(sha1(utf8ToBytes(EnvConfig.signingKey + nonce + timeStamp))));
  set('client_time', DateManager.currentTime());
  set('Accept', [headers.get('Accept'), 'image/webp'].filter(Boolean).join('; '));

  const region = String(currentRegion.region?.id ?? 1);
  set('x-atrio-region', currentRegion.isChosen ? region : '0');
  set('x-atrio-location', region);
  return next({ ...request, headers });
};

function userAgent(): string {
  const { appVersion, buildNumber, deviceModel, systemVersion } = appInfo;
  const word = (text: string) => text.replaceAll(' ', '-');
  return [
    `version/${appVersion}`,
    `version_code/${buildNumber}`,
    'clients/Android',
    `imei/${encodeURIComponent(userInfoManager.imei.toWellFormed())}`,
    `model/${word(deviceModel.toLowerCase())}`,
    `system/${word(systemVersion)}`,
    'framework/react',
    'image/webp',
  ].join(' ');
}

/** Headers take no other characters. Some phones have their model in Chinese, and testers type what they like. */
export const ascii = (text: string) =>
  text
    .toWellFormed()
    .trim()
    .replace(/[^ -~]+/g, encodeURIComponent);
