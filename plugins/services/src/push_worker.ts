// Runs in the browser's background, also while the app is closed: it shows what comes, and opens what is tapped.
import { addressOf, type PushMessage, type PushNews } from './push_message';

interface OpenWindow {
  readonly url: string;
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
    matchAll(options: { type: 'window'; includeUncontrolled: true }): Promise<OpenWindow[]>;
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

async function show({ notification, data = {} }: PushMessage) {
  if (!notification) return;
  const { title, body } = notification;
  // The compiler doesn't know pictures, which not every browser shows. The data comes back with the tap.
  const options: NotificationOptions & { image?: string } = {
    body,
    icon: '/icon.png',
    image: pictureOf(data),
    data,
  };
  await worker.registration.showNotification(title, options);
}

function pictureOf({ options = '{}' }: PushMessage['data']): string | undefined {
  try {
    return JSON.parse(options)?.img_url || undefined;
  } catch {
    return undefined;
  }
}

async function open(tapped: PushMessage) {
  const windows = await worker.clients.matchAll({ type: 'window', includeUncontrolled: true });
  // The platform's web pages are windows too, even inside the app.
  const app = windows.find(({ url }) => new URL(url).pathname === '/');
  if (!app) return worker.clients.openWindow(addressOf(tapped));
  app.postMessage({ tapped });
  return app.focus();
}

worker.addEventListener('install', () => void worker.skipWaiting());
worker.addEventListener('push', (event) => {
  if (event.data) event.waitUntil(show(event.data.json()));
});
// The stand-in's messages come by way of the page.
worker.addEventListener('message', (event) => event.waitUntil(show(event.data)));
worker.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(open({ data: event.notification.data }));
});
