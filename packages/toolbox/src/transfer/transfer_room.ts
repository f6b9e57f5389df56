import type { Device, FileMessage, ShownMessage, TextMessage } from './messages';

/** How this device is called in the room. */
export type OwnDevice = { id: string; name: string };

/**
 * An open transfer room. What changes in it (`isOpen`, `addresses`, `messagePort`, `peers`) is observable.
 *
 * With a host beneath the page (`isHost`) others can come to it: the host has the servers, finds the others and
 * delivers. Without one, as from an ordinary web server, the page can only visit another room, as a browser does:
 * `addresses` and `peers` are empty until `join` has succeeded.
 */
export interface TransferRoom {
  readonly device: OwnDevice;
  readonly isHost: boolean;
  /** False once the room is closed, or its host has gone. A visited room may come back by itself. */
  readonly isOpen: boolean;
  /** This device's own IPv4 addresses; with `messagePort` they make the links that others join by. */
  readonly addresses: readonly string[];
  /** -1 without a host. */
  readonly messagePort: number;
  /** Who has joined, oldest first. They stay when a room is closed and another is opened. */
  readonly peers: readonly Device[];

  /** Sends a text to all, and answers the message for the own list. */
  sendText(content: string): TextMessage;
  /**
   * Offers a file to all. Its bytes are read when somebody fetches it, so it can be had while the room is open.
   * Nobody can fetch from a visitor: its file is sent to the room, and the answer comes when it is there. Rejects
   * with an error that can be shown.
   */
  offerFile(file: File, onProgress?: (share: number) => void): Promise<FileMessage>;
  /** Joins the room at a link such as "http://192.168.1.5:12000"; false when nobody answers there as a room does. */
  join(link: string): Promise<boolean>;
  /** Looks for the own addresses again, as after a change of the network. */
  refresh(): void;
  close(): void;
}

/** Called for each message of others, in order. A file's `url` is found by then. */
export type OnMessage = (message: ShownMessage) => void;
