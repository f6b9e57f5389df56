// Shows what comes, also while the app is closed, and opens what is tapped.
import { addressOf, type PushMessage } from '../push_message';
import { openApps, worker } from './surroundings';

export function receivePushMessages(): void {
  worker.addEventListener('push', (event) => {
    if (event.data) event.waitUntil(show(event.data.json()));
  });
  // The stand-in's messages come by way of the page.
  worker.addEventListener('message', (event) => {
    if ('data' in event.data) event.waitUntil(show(event.data));
  });
  worker.addEventListener('notificationclick', (event) => {
    event.notification.close();
    event.waitUntil(open({ data: event.notification.data }));
  });
}

async function show({ notification, data = {} }: PushMessage) {
  if (!notification) return;
  const { title, body } = notification;
  // The compiler doesn't know pictures, which not every browser shows. The data comes back with the tap.
  const options: NotificationOptions & { image?: string } = {
    body,
    icon: '/icon.png',
    badge: '/badge.png', // for the status bar, which takes its shape alone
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
  const [app] = await openApps();
  if (!app) return worker.clients.openWindow(addressOf(tapped));
  app.postMessage({ tapped });
  return app.focus();
}
