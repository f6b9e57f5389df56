import { type Layer, RequestFailure } from './api_request';

/** Knows the requests under way by their owner, such as a page's controller. */
class CancelTokenPool {
  private tokens = new Map<object, Set<AbortController>>();

  /** Ends all requests of this owner; none of their callbacks runs. Later ones are not touched. */
  cancel(owner: object): void {
    const tokens = this.tokens.get(owner);
    this.tokens.delete(owner);
    for (const token of tokens ?? []) token.abort();
  }

  add(owner: object, token: AbortController): void {
    const tokens = this.tokens.get(owner) ?? new Set();
    this.tokens.set(owner, tokens.add(token));
  }

  remove(owner: object, token: AbortController): void {
    const tokens = this.tokens.get(owner);
    if (tokens?.delete(token) && !tokens.size) this.tokens.delete(owner);
  }
}

export const cancelTokenPool = new CancelTokenPool();

/** Ties a request to its owner. An owner that is an AbortSignal also ends it by itself. */
export const cancelLayer: Layer = async (request, next) => {
  const { owner } = request;
  if (!owner) return next(request);

  const token = new AbortController();
  const signal = owner instanceof AbortSignal ? AbortSignal.any([owner, token.signal]) : token.signal;
  cancelTokenPool.add(owner, token);
  try {
    if (!signal.aborted) {
      const response = await next({ ...request, signal });
      if (!signal.aborted) return response;
    }
    throw new RequestFailure('cancelled', request);
  } catch (failure) {
    throw signal.aborted ? new RequestFailure('cancelled', request) : failure;
  } finally {
    cancelTokenPool.remove(owner, token);
  }
};
