import { clock } from '@atrio/basics';
import { FormClient, strict } from '@atrio/network';
import { EnvConfig } from '../settings/env_config';
import { headerLayer } from './header_layer';

const pause = 3000;
/** So many milliseconds after an outage, calls that were made during it may still fail. */
const aftermath = 15_000;

/** Asks in silence: no second try, no toast, no record. Nor does it say who asks: a refusal ends no session. */
export const silentClient = new FormClient({
  layers: [headerLayer],
  receiveTimeout: 15,
  get baseUrl() {
    return EnvConfig.host;
  },
});

/** A web page of some hotspot is no answer. */
const isPlatformThere = () =>
  silentClient.get('api/current_time').then(
    ({ time }) => strict.int(time) > 0,
    () => false,
  );

const waiting = new Set<() => void>();
let isAsking = false;
let wasAway = false;
let cameBack = Number.NEGATIVE_INFINITY;

/** Calls were cut off that had nothing else against them: whoever waits for their answer asks anew. */
export const noteCutOff = (): void => {
  wasAway = true;
};

/**
 * Calls `retry` when the platform is back. Where it is there all along, the failure has another reason, and
 * trying again is left to the user.
 */
export function whenPlatformIsBack(retry: () => void): () => void {
  const mine = () => retry(); // the same function may wait twice
  waiting.add(mine);
  if (!isAsking) void ask();
  return () => waiting.delete(mine);
}

/** Asks for all who wait, however many they are, as long as there is one. */
async function ask(): Promise<void> {
  isAsking = true;
  while (waiting.size && !(await isPlatformThere())) {
    wasAway = true;
    await clock.wait(pause);
  }
  const isWorthwhile = wasAway || clock.now() - cameBack < aftermath;
  if (wasAway) cameBack = clock.now();
  else if (isWorthwhile) await clock.wait(pause); // what fails for another reason isn't asked for without a rest
  isAsking = wasAway = false;
  // One that has been called off by another's retry has gone from the set.
  for (const retry of [...waiting]) if (waiting.delete(retry) && isWorthwhile) retry();
}
