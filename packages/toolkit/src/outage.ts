import { useEffect, useEffectEvent } from 'react';

/** Knows when what failed may work again. The app, which knows its platform and user, puts its own function here. */
export const outage = {
  /** Calls `retry` once an outage is over or somebody has signed in; the answer calls it off. */
  whenOver(_retry: () => void): () => void {
    return () => {};
  },
};

/** For views that stand in the place of what could not be loaded: when it may work again nobody needs to tap them. */
export function useRetry(retry: () => void): void {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => outage.whenOver(() => tryAgain()), []);
}
