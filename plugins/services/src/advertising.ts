/*
 * Passes named events on to an advertising SDK, which is loaded only once `connect` has given its
 * loader and there is an event to tell.
 */
import type { EventParameters } from './analytics';
import { OutsideService } from './outside_service';

interface AdvertisingSdk {
  logEvent(name: string, parameters: EventParameters): void;
}

const service = new OutsideService<AdvertisingSdk>('advertising');

/** Learns which audiences the app's visitors belong to. */
export const advertising = {
  connect: service.connect.bind(service),

  logEvent(name: string, parameters: EventParameters): void {
    service.tell(name, parameters, (sdk) => sdk.logEvent(name, parameters));
  },
};
