import { clock } from '@atrio/basics';
import { appInfo } from './app_info';
import type { PushSdk } from './push';
import type { PushMessage } from './push_message';

/** Fetches messages from the stand-in platform while the app is open, since no push service knows it. */
export class StandInPush implements PushSdk {
  async getToken(registration: ServiceWorkerRegistration): Promise<string> {
    const token = `stand-in-${appInfo.fingerImei}`;
    void this.fetchMessages(registration, token);
    return token;
  }

  /** The platform answers when there is something, or after a while. */
  private async fetchMessages(registration: ServiceWorkerRegistration, token: string): Promise<void> {
    let got = 0;
    for (;;) {
      const query = new URLSearchParams({ token, got: `${got}` });
      const reply = await fetch(`/_stand_in/pushes?${query}`).catch(() => undefined);
      const isJson = reply?.headers.get('content-type')?.includes('json');
      // A real platform has no such thing; its web server may answer with a page.
      if (reply && (reply.status === 404 || (reply.ok && !isJson))) return;
      const messages: PushMessage[] = reply?.ok ? await reply.json() : [];
      for (const message of messages) registration.active?.postMessage(message);
      got = messages.length;
      if (!reply?.ok) await clock.wait(5000);
    }
  }
}
