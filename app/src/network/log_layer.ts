import type { HttpRecord, Layer } from '@atrio/network';
import { EnvConfig } from '../settings/env_config';

/** The testers' toolbox listens here. */
export const httpInspector: { add?: (record: HttpRecord) => void } = {};

/** Has each try of a call written down while somebody wants to know. Most people's phones never fetch what does it. */
export const logLayer: Layer = async (request, next) => {
  const { netWorkLog, localLog } = EnvConfig;
  if (!netWorkLog && !localLog && !httpInspector.add) return next(request);
  const logger = await import('./log_exchange').catch(() => undefined);
  return logger ? logger.logExchange(request, next) : next(request);
};
