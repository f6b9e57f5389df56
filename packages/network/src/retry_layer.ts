import { clock } from '@atrio/basics';
import { type Layer, RequestFailure, type Send } from './api_request';

const delays = [1000, 2000, 4000];
/** What gateways say when the platform behind them didn't answer. */
const needRetry = [502, 522, 599];

/** Repeats what failed on the way, after 1, 2 and 4 seconds. */
export const retryLayer: Layer = async (request, next) => {
  let attempt = next;
  for (const delay of delays) {
    try {
      return await attempt(request);
    } catch (failure) {
      if (!(failure instanceof RequestFailure) || !isWorthRepeating(failure)) throw failure;
      await clock.wait(delay, request.signal);
      if (request.signal?.aborted) throw new RequestFailure('cancelled', request);
      attempt = repeat(next);
    }
  }
  return attempt(request);
};

/** What a repeated deletion doesn't find was deleted the time before, when only the answer got lost. */
const repeat =
  (next: Send): Send =>
  async (request) => {
    try {
      return await next(request);
    } catch (failure) {
      const response = failure instanceof RequestFailure ? failure.response : undefined;
      const isDone = request.method === 'DELETE' && [404, 410].includes(response?.status ?? 0);
      if (response && isDone) return { ...response, status: 204, data: undefined };
      throw failure;
    }
  };

function isWorthRepeating({ kind, status, request }: RequestFailure): boolean {
  // Nobody can tell whether a call without an answer has arrived: a second POST would be a second comment.
  const { isRepeatable = request.method !== 'POST' } = request;
  if (!isRepeatable || kind === 'cancelled') return false;
  // Nobody is kept waiting for what can't come.
  if (kind === 'connection' && globalThis.navigator?.onLine === false) return false;
  return kind !== 'status' || needRetry.includes(status);
}
