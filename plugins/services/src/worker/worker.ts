// The app's one worker, in the browser's background. The build makes it /worker.js, always under that name.
import { OwnFiles, type Release } from './own_files';
import { receivePushMessages } from './push_messages';
import { openApps, worker } from './surroundings';

/** What the build has made; on the development server nothing. */
declare const __RELEASE__: Release;

const release = __RELEASE__;
const ownFiles = new OwnFiles(release);

/** Whatever isn't the app's own goes its way as if there were no worker, and so does what fails here. */
function serve(request: Request): Promise<Response> | undefined {
  const { origin, pathname } = new URL(request.url);
  if (origin !== location.origin || request.method !== 'GET') return undefined;
  if (request.mode === 'navigate') return pathname === '/' ? ownFiles.start(request) : undefined;
  return pathname.startsWith('/assets/') ? ownFiles.file(request) : undefined;
}

async function keep(startFile: string) {
  await ownFiles.settle(startFile);
  if (!(await ownFiles.keep()) || startFile !== release.files[0]) return;
  await ownFiles.settle(startFile);
  // An older release stays for as long as somebody may have it open.
  if ((await openApps()).length === 1) await ownFiles.forgetOthers();
}

receivePushMessages();
// Installing fetches nothing: push messages can come at once.
worker.addEventListener('install', () => void worker.skipWaiting());
worker.addEventListener('activate', (event) => event.waitUntil(worker.clients.claim()));

if (release.files.length) {
  worker.addEventListener('fetch', (event) => {
    ownFiles.giveWay();
    const reply = serve(event.request);
    if (reply) event.respondWith(reply.catch(() => fetch(event.request)));
  });
  worker.addEventListener('message', (event) => {
    if ('startFile' in event.data) event.waitUntil(keep(event.data.startFile));
  });
} else {
  worker.addEventListener('activate', (event) => event.waitUntil(ownFiles.forgetOthers()));
}
