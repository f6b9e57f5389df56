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

/** What the worker tells the page. */
export interface PushNews {
  push: keyof PushListeners;
  message: PushMessage;
}

/** What the system shows of a message. Its data comes back with the tap. */
export const notificationOf = ({ notification, data }: PushMessage): [string, NotificationOptions] => [
  notification?.title ?? '',
  { body: notification?.body, data },
];

/** Starts the app with the message whose notification was tapped. */
export const addressOf = ({ data }: Pick<PushMessage, 'data'>) =>
  `/#push=${encodeURIComponent(JSON.stringify(data))}`;
