/** Opens addresses in other apps. It checks nothing: what comes from outside goes through the app's `openLink`. */
export const launcher = {
  /** False when the browser refuses a new window. */
  open(address: string): boolean {
    if (!/^https?:/i.test(address)) {
      location.assign(address);
      return true;
    }
    const opened = window.open(address, '_blank');
    if (!opened) return false;
    // The page over there must not steer this one.
    opened.opener = null;
    return true;
  },
};

/** Phones show the number, ready to be called; only a native app may dial by itself. */
export const dialer = {
  call: (phone: string): boolean => launcher.open(encodeURI(`tel:${phone}`)),
};
