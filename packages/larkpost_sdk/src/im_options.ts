/** What a connection to the chat service needs. */
export interface IMOptions {
  appId: string;
  /** Signs calls; only `appId` is ever sent. */
  appKey: string;
  /** Ends with "/". */
  baseUrl: string;
  socketUrl: string;
  /** Stands for the user, or for the device of a visitor. */
  token: string;
  /** In seconds. */
  connectTimeout: number;
  /** In seconds. */
  heartbeatInterval: number;
  enableLog: boolean;
}

export const wssUrl = ({ socketUrl, token }: IMOptions): string =>
  `${socketUrl}?token=${encodeURIComponent(token)}&EIO=4&transport=websocket`;
