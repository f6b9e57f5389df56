// Runs in the browser's background, also while the app is closed: it shows what comes, and opens what is tapped.
import { addressOf, notificationOf, type PushMessage, type PushNews } from './push_message';

interface AppWindow {
  visibilityState: DocumentVisibilityState;
  postMessage(news: PushNews): void;
  focus(): Promise<unknown>;
}

interface BackgroundEvent {
  waitUntil(work: Promise<unknown>): void;
}

/** As much of the worker's surroundings as is used here; the compiler knows only those of pages. */
interface Surroundings {
  registration: ServiceWorkerRegistration;
  clients: {
    matchAll(options: { type: 'window'; includeUncontrolled: true }): Promise<AppWindow[]>;
    openWindow(address: string): Promise<unknown>;
  };
  skipWaiting(): Promise<void>;
  addEventListener(type: 'install', listener: () => void): void;
  addEventListener(
    type: 'push',
    listener: (event: BackgroundEvent & { data: { json(): PushMessage } | null }) => void,
  ): void;
  addEventListener(type: 'message', listener: (event: BackgroundEvent & { data: PushMessage }) => void): void;
  addEventListener(
    type: 'notificationclick',
    listener: (event: BackgroundEvent & { notification: Notification }) => void,
  ): void;
}

const worker = self as unknown as Surroundings;

const appWindows = () => worker.clients.matchAll({ type: 'window', includeUncontrolled: true });

async function receive(message: PushMessage) {
  const front = (await appWindows()).find(({ visibilityState }) => visibilityState === 'visible');
  if (front) front.postMessage({ push: 'onReceived', message });
  else if (message.notification) await worker.registration.showNotification(...notificationOf(message));
}

async function open(message: PushMessage) {
  const [first] = await appWindows();
  if (!first) return worker.clients.openWindow(addressOf(message));
  first.postMessage({ push: 'onOpened', message });
  return first.focus();
}

worker.addEventListener('install', () => void worker.skipWaiting());
worker.addEventListener('push', (event) => {
  if (event.data) event.waitUntil(receive(event.data.json()));
});
// The stand-in's messages come by way of the page.
worker.addEventListener('message', (event) => event.waitUntil(receive(event.data)));
worker.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(open({ data: event.notification.data }));
});
