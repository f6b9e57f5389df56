import { startWorker } from './app_worker';
import { launchAddress } from './launch_address';
import type { PushMessage, PushNews } from './push_message';
import { StandInPush } from './stand_in_push';

export type { PushMessage } from './push_message';

export interface PushSdk {
  /** The device's address for messages, which then reach the worker. */
  getToken(registration: ServiceWorkerRegistration): Promise<string | undefined>;
}

/** Messages from the platform, also while the app is closed. Needs the permission for notifications. */
class Push {
  private load: () => Promise<PushSdk> = async () => new StandInPush();
  private registration?: Promise<ServiceWorkerRegistration>;
  private token?: Promise<string | undefined>;

  connect(load: () => Promise<PushSdk>): void {
    this.load = load;
  }

  /**
   * From now on messages are shown, and those that are tapped are handed over. Fails where the browser has
   * no workers, as on a page that was not loaded securely.
   */
  async start(open: (message: PushMessage) => void): Promise<void> {
    navigator.serviceWorker.addEventListener('message', ({ data }: MessageEvent<PushNews | undefined>) => {
      if (data?.tapped) open(data.tapped);
    });
    this.registration = startWorker();
    await this.registration;
  }

  /** Nothing until `start`. */
  getToken(): Promise<string | undefined> {
    return (this.token ??= this.askForToken());
  }

  /** Closes the notifications that can still be seen. */
  async takeBack(): Promise<void> {
    const registrations = (await globalThis.navigator?.serviceWorker?.getRegistrations()) ?? [];
    const shown = await Promise.all(registrations.map((each) => each.getNotifications()));
    for (const notification of shown.flat()) notification.close();
  }

  /** The message whose notification started the app; only the first call has it. */
  takeLaunchMessage(): PushMessage | undefined {
    const [, json] = /^#push=(.+)/.exec(launchAddress.hash) ?? [];
    if (!json) return undefined;
    launchAddress.hash = '';
    try {
      const data: unknown = JSON.parse(decodeURIComponent(json));
      if (typeof data === 'object' && data) return { data: data as PushMessage['data'] };
    } catch {
      // An address that somebody made up.
    }
    return undefined;
  }

  private async askForToken(): Promise<string | undefined> {
    try {
      const registration = await this.registration;
      const token = registration && (await (await this.load()).getToken(registration));
      if (token) return token;
    } catch {
      // The service can't be reached now.
    }
    this.token = undefined;
    return undefined;
  }
}

export const push = new Push();
