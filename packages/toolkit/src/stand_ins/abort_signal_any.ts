// For Safari before 17.4 and Firefox before 124.

AbortSignal.any = (signals) => {
  const any = new AbortController();
  for (const signal of signals) {
    const abort = () => any.abort(signal.reason);
    // A signal that has already aborted fires no further event, so its reason is passed on at
    // once.
    if (signal.aborted) abort();
    else signal.addEventListener('abort', abort, { signal: any.signal });
  }
  return any.signal;
};

export {};
