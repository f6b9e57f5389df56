export interface PushMessage {
  data: Record<string, string>;
  notification?: { title: string; body: string };
}

export interface PushListeners {
  /** A message came while the app was in front. */
  onReceived(message: PushMessage): void;
  /** A notification was tapped, also the one that started the app. */
  onOpened(message: PushMessage): void;
}

export interface PushSdk {
  getToken(): Promise<string | undefined>;
  listen(listeners: PushListeners): void;
}

/** Without a push service no message ever comes; tests call the listeners through `deliver`. */
class Push {
  private sdk?: Promise<PushSdk>;
  private listeners?: PushListeners;

  connect(load: () => Promise<PushSdk>): void {
    this.sdk = load();
  }

  /** The device's address for messages; nothing without a push service. */
  async getToken(): Promise<string | undefined> {
    return (await this.sdk)?.getToken();
  }

  async listen(listeners: PushListeners): Promise<void> {
    this.listeners = listeners;
    (await this.sdk)?.listen(listeners);
  }

  deliver(how: keyof PushListeners, message: PushMessage): void {
    this.listeners?.[how](message);
  }
}

export const push = new Push();
