/** What the address that started the app in a browser brought along, until it has been opened. */
export const launchAddress = { link: '', hash: '' };

/** Newcomers see the guide before their link opens: a reload meanwhile doesn't lose it. */
const unopenedLink = 'LaunchLink';

/**
 * Takes the address out of the browser's bar. Called before the app makes history: each entry would keep what
 * stands there, and a reload further back would open the link once more.
 */
export function keepLaunchAddress(): void {
  const { search, hash, href, pathname } = location;
  if (search) sessionStorage.setItem(unopenedLink, href);
  Object.assign(launchAddress, { link: sessionStorage.getItem(unopenedLink) ?? '', hash });
  if (search || hash) history.replaceState(history.state, '', pathname);
}

export function takeLaunchLink(): string {
  const { link } = launchAddress;
  if (link) sessionStorage.removeItem(unopenedLink);
  launchAddress.link = '';
  return link;
}
