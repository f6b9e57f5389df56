import { useEffect, useEffectEvent } from 'react';

type Occasion = (act: () => void) => () => void;

/**
 * When it is worth to ask the platform once more. The app, which knows its platform and user, puts its own
 * functions here; what each answers calls it off.
 */
export const occasions: { platformIsBack: Occasion; signedIn: Occasion } = {
  platformIsBack: () => () => {},
  signedIn: () => () => {},
};

/** For views that stand in the place of what could not be loaded: when it may work again nobody needs to tap them. */
export function useRetry(retry: () => void): void {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    const ends = [occasions.platformIsBack, occasions.signedIn].map((on) => on(() => tryAgain()));
    return () => {
      for (const end of ends) end();
    };
  }, []);
}
