import { watchLifecycle } from '@atrio/toolkit';
import type { WorkerMessage } from './worker/surroundings';

declare global {
  interface Navigator {
    /** Not every browser tells. */
    readonly connection?: { readonly saveData: boolean };
  }
}

let starting: Promise<ServiceWorkerRegistration> | undefined;

/** The app's worker. Fails where the browser has none, as on a page that was not loaded securely. */
export function startWorker(): Promise<ServiceWorkerRegistration> {
  starting ??= register().catch((error) => {
    starting = undefined;
    throw error;
  });
  return starting;
}

async function register() {
  await navigator.serviceWorker.register('/worker.js');
  const registration = await navigator.serviceWorker.ready;
  // Push messages used to have a worker of their own, and would come twice.
  const old = await navigator.serviceWorker.getRegistration('/assets/');
  if (old?.scope.endsWith('/assets/')) await old.unregister();
  return registration;
}

/** The app stands: from now on its files come to the phone at quiet moments, and those of each new release. */
export async function keepOwnFiles(): Promise<void> {
  const { connection, serviceWorker } = navigator;
  // Who saves data gets what they open, and each start asks the server for the newest release.
  if (!serviceWorker || connection?.saveData) return;
  // On a line that never answers, starting it again would wait for as long.
  const registration = (await serviceWorker.getRegistration()) ?? (await startWorker());
  const startFile = document.querySelector('script[type=module]')?.getAttribute('src') ?? '';
  // Only to the newest, which may have to wait long until it takes over: an older one would tidy its files away.
  const keep = () => {
    const newest = registration.installing ?? registration.waiting ?? registration.active;
    newest?.postMessage({ startFile } satisfies WorkerMessage);
  };
  const follow = () => registration.installing?.addEventListener('statechange', keep);
  const look = () => void registration.update().then(keep, keep);
  registration.addEventListener('updatefound', follow);
  watchLifecycle({ resume: look, pause: look });
  follow();
  keep();
}
