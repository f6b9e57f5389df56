import type { ReactNode } from 'react';

/** What all network pictures share; the app sets it once at start. */
export const imageDefaults: {
  /** Shown while a picture loads, and in place of one without an address. */
  placeholder?: () => ReactNode;
  /** Shown in place of a picture that can't be loaded. */
  error?: (reload: () => void) => ReactNode;
  /** Told the address of each picture of a `DesignImageNetwork` that can't be loaded. */
  didFail?: (url: string) => void;
  /**
   * Own pictures by name, as SVG text without ids: they are drawn as part of the page. That is far less work
   * than an image document for each, and needs no request.
   */
  inline?: Readonly<Record<string, string>>;
} = {};
