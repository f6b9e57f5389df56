export interface PushMessage {
  data: Record<string, string>;
  /** Without it nothing is shown. */
  notification?: { title: string; body: string };
}

/** What the worker tells the page about a notification that was tapped. */
export interface PushNews {
  tapped: PushMessage;
}

/** Starts the app with the message whose notification was tapped. */
export const addressOf = ({ data }: PushMessage) => `/#push=${encodeURIComponent(JSON.stringify(data))}`;
