import { sendEvent } from './firebase_event_v2';

/** The third layer: any name, used by the search pages. */
export const FirebaseEventV3 = {
  send: (name: string, parameters?: Record<string, string>) => sendEvent('V3', name, parameters),
};
