/** The phone's own page about this app. A browser has none: hide what leads there, or say how to get there. */
export const systemSettings = {
  isAvailable: false,
  /** Whether it was opened. */
  open: (): boolean => false,
};
