import type { ReactNode } from 'react';

/** What all network pictures share; the app sets it once at start. */
export const imageDefaults: {
  /** Shown while a picture loads, and in place of one without an address. */
  placeholder?: () => ReactNode;
  /** Shown in place of a picture that can't be loaded. */
  error?: (reload: () => void) => ReactNode;
  /** Told the address of each picture of a `DesignImageNetwork` that can't be loaded. */
  didFail?: (url: string) => void;
} = {};
