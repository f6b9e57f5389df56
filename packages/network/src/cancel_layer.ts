import { type Layer, RequestFailure } from './api_request';

/** Whoever has given a call up hears no more of it, however far it got. */
export const cancelLayer: Layer = async (request, next) => {
  const stopIfCancelled = () => {
    if (request.signal?.aborted) throw new RequestFailure('cancelled', request);
  };
  stopIfCancelled();
  try {
    return await next(request);
  } finally {
    stopIfCancelled();
  }
};
