import { clock } from '@atrio/basics';
import { FormClient, strict } from '@atrio/network';
import { EnvConfig } from '../settings/env_config';
import { headerLayer } from './header_layer';

const pause = 3000;

/** Asks in silence: no second try, no toast, no record. */
const client = new FormClient({
  layers: [headerLayer],
  receiveTimeout: 15,
  get baseUrl() {
    return EnvConfig.host;
  },
});

/** A web page of some hotspot is no answer. */
const isPlatformThere = async () => strict.int((await client.get('api/current_time')).time) > 0;

/**
 * Calls `retry` when the platform is back. Where it is there all along, the failure has another reason, and
 * trying again is left to the user.
 */
export function whenPlatformIsBack(retry: () => void): () => void {
  let isWaiting = true;
  const watch = async () => {
    let wasAway = false;
    while (isWaiting && !(await isPlatformThere())) {
      wasAway = true;
      await clock.wait(pause);
    }
    if (isWaiting && wasAway) retry();
  };
  void watch();
  return () => {
    isWaiting = false;
  };
}
