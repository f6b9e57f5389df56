import { cancelLayer, FormClient, JsonClient, type RequestOptions, retryLayer } from '@atrio/network';
import { EnvConfig } from '../settings/env_config';
import { headerLayer } from './header_layer';
import { logLayer } from './log_layer';
import { metricLayer } from './metric_layer';
import { sessionLayer } from './session_layer';

// The steps that every call passes, outermost first. Those after the retry see each try by itself, and
// each try is signed anew.
const layers = [cancelLayer, sessionLayer, retryLayer, metricLayer, logLayer, headerLayer];

/** Most endpoints speak forms. */
export const formClient = new FormClient({
  layers,
  get baseUrl() {
    return EnvConfig.host;
  },
  get receiveTimeout() {
    return EnvConfig.receiveTimeout;
  },
});

/** The newer endpoints speak JSON. */
export const jsonClient = new JsonClient({
  layers,
  receiveTimeout: 20,
  get baseUrl() {
    return EnvConfig.host;
  },
});

/** Asks an endpoint under "api/" for the second version of its reply. */
export const optionV2: RequestOptions = { headers: { Accept: 'application/vnd.atriodesign.v2+json' } };
