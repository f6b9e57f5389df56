/*
 * Reports method, address, status and duration of a call to the performance plugin, and passes the
 * answer or the failure on unchanged.
 */
import { clock } from '@atrio/basics';
import { type Layer, RequestFailure } from '@atrio/network';
import { performance } from '@atrio/plugins';

/** Measures how long the platform takes. */
export const metricLayer: Layer = async (request, next) => {
  const start = clock.now();
  // The leading slash and the query are cut off: "/v1/user?id=7" is recorded as "v1/user" after
  // the base URL.
  const record = (status: number) =>
    performance.recordHttp({
      method: request.method,
      url: request.baseUrl + request.path.replace(/^\/|\?.*/g, ''),
      status,
      milliseconds: clock.now() - start,
    });
  try {
    const response = await next(request);
    record(response.status);
    return response;
  } catch (failure) {
    // Other errors carry no status to record.
    if (failure instanceof RequestFailure) record(failure.status);
    throw failure;
  }
};
