/** What all network pictures share; the app sets it once at start. */
export const imageDefaults: {
  /** Class of the place of a picture that is still to come, or can't. */
  placeholder?: string;
  /** Told the address of each picture of a `DesignImageNetwork` that can't be loaded. */
  didFail?: (url: string) => void;
  /**
   * Own pictures by name, as SVG text without ids: they are drawn as part of the page. That is far less work
   * than an image document for each, and needs no request.
   */
  inline?: Readonly<Record<string, string>>;
  /** Sends for a picture whose place is still to be drawn. */
  fetchAhead?: (url: string) => void;
} = {};
