/** The ways in which a web page can call the app that shows it. */
const channels = ['goBack', 'designWebOption', 'openBrowser', 'userSign', 'getToken'];

/** What a page's script can reach by name. */
type Scope = { [name: string]: Scope } & ((argument: string) => void);

/** What runs in each page, as source text. */
export const bridgeScript = `(${speakWithApp})(${JSON.stringify(channels)});`;

/**
 * Gives the page the app's channels, as in `getToken.postMessage('page.onToken')`, and tells the app what a
 * web view would see by itself. A button can call the app without a script: `data-app` names the channel.
 */
function speakWithApp(names: string[]) {
  const app = window.parent;
  if (app === window) return;
  document.documentElement.dataset.inApp = '';
  const sent = new Set<unknown>();
  const send = (channel: string, message: unknown) => {
    sent.add(message);
    app.postMessage({ channel, message }, '*');
  };

  for (const name of names) {
    Object.assign(window, { [name]: { postMessage: (message: unknown) => send(name, message) } });
  }
  addEventListener('message', ({ source, data }) => {
    if (source !== app) return;
    if (data.scrollTo) scrollTo({ top: data.scrollTo, behavior: 'smooth' });
    // Whoever else shows this page can't make it call what it never named.
    if (!sent.has(data.call)) return;
    const [name, ...path]: string[] = data.call.split('.').reverse();
    const owner = path.reduceRight((scope, step) => scope?.[step], window as unknown as Scope);
    owner?.[name]?.(data.argument);
  });

  // The app decides where links lead: some open its own pages.
  navigation.addEventListener('navigate', (event) => {
    const isOwnStep = event.hashChange || event.destination.sameDocument || event.formData;
    if (isOwnStep || !event.cancelable || !['push', 'replace'].includes(event.navigationType)) return;
    event.preventDefault();
    send('navigation', event.destination.url);
  });
  addEventListener('click', (event) => {
    const target = (event.target as Element).closest<HTMLElement>('[data-app], a[href]');
    if (target?.dataset.app) send(target.dataset.app, target.dataset.message ?? '');
    else if (target instanceof HTMLAnchorElement && /^(tel|mailto):/.test(target.href)) {
      event.preventDefault();
      send('navigation', target.href);
    }
  });

  addEventListener('scroll', () => send('scroll', scrollY), { passive: true });
  navigation.addEventListener('currententrychange', () => send('url', location.href));
  send('title', document.title);
}
