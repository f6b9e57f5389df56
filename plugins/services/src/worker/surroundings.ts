import type { PushMessage, PushNews } from '../push_message';

/** What the app says to its worker: that it stands and all rests, or a push message of the stand-in. */
export type WorkerMessage = { startFile: string } | PushMessage;

interface BackgroundEvent {
  waitUntil(work: Promise<unknown>): void;
}

interface WorkerEvents {
  install: BackgroundEvent;
  activate: BackgroundEvent;
  fetch: { request: Request; respondWith(response: Promise<Response>): void };
  message: BackgroundEvent & { data: WorkerMessage };
  push: BackgroundEvent & { data: { json(): PushMessage } | null };
  notificationclick: BackgroundEvent & { notification: Notification };
}

interface OpenWindow {
  readonly url: string;
  postMessage(news: PushNews): void;
  focus(): Promise<unknown>;
}

/** As much of a worker's surroundings as is used here; the compiler knows only those of pages. */
interface Surroundings {
  registration: ServiceWorkerRegistration;
  clients: {
    claim(): Promise<void>;
    matchAll(options: { type: 'window'; includeUncontrolled: true }): Promise<OpenWindow[]>;
    openWindow(address: string): Promise<unknown>;
  };
  skipWaiting(): Promise<void>;
  addEventListener<Name extends keyof WorkerEvents>(
    name: Name,
    listener: (event: WorkerEvents[Name]) => void,
  ): void;
}

export const worker = globalThis as unknown as Surroundings;

/** The windows with the app. The platform's web pages are windows too, even inside the app. */
export async function openApps(): Promise<OpenWindow[]> {
  const windows = await worker.clients.matchAll({ type: 'window', includeUncontrolled: true });
  return windows.filter(({ url }) => new URL(url).pathname === '/');
}
