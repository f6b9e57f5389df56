/*
 * Hands events, the user's id and default parameters to one shared service. Before `connect` they
 * go to its record and never reach the SDK; afterwards the first call starts the loading, and
 * later ones wait for it.
 */
import { OutsideService } from './outside_service';

export type EventParameters = Record<string, string | number>;

export interface AnalyticsSdk {
  logEvent(name: string, parameters: EventParameters): void;
  setUserId(id: string): void;
  setDefaultEventParameters(parameters: EventParameters): void;
}

const service = new OutsideService<AnalyticsSdk>('analytics');

/** Counts what people do in the app. */
export const analytics = {
  connect: service.connect.bind(service),

  logEvent(name: string, parameters: EventParameters = {}): void {
    service.tell(name, parameters, (sdk) => sdk.logEvent(name, parameters));
  },

  setUserId(id: string): void {
    // The method's name serves as the event only in the record.
    service.tell('setUserId', id, (sdk) => sdk.setUserId(id));
  },

  /** Go with every later event. */
  setDefaultEventParameters(parameters: EventParameters): void {
    service.tell('setDefaultEventParameters', parameters, (sdk) => sdk.setDefaultEventParameters(parameters));
  },
};
