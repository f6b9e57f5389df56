import { random } from '@atrio/basics';
import type { JsonMap } from '@atrio/network';
import { md5 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

const letters = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** Proves that a call comes from this app. `address` is where it goes, without the scheme. */
export function sign(key: string, params: JsonMap, address: string, timestamp: number) {
  const _randomstr = random.text(8, letters);
  const fields = Object.keys(params)
    .sort()
    .map((name) => `${name}=${params[name]}`)
    .join('`');
  const text = `POST${address}${fields}${key}${timestamp}${_randomstr}`;
  const digest = bytesToHex(md5(utf8ToBytes(bytesToHex(sha256(utf8ToBytes(text))))));
  return { _timestamp: timestamp, _randomstr, _signature: btoa(digest) };
}
