/** The address that started the app in a browser, until its link or message has been opened. */
export const launchAddress = { search: '', hash: '', href: '' };

/**
 * Takes the address out of the browser's bar. Called before the app makes history: each entry would keep what
 * stands there, and a reload further back would open the link once more.
 */
export function keepLaunchAddress(): void {
  const { search, hash, href, pathname } = location;
  Object.assign(launchAddress, { search, hash, href });
  if (search || hash) history.replaceState(history.state, '', pathname);
}
