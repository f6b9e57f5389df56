// What the devices in a transfer room send each other.

import { from, int, type JsonMap, loose, Model, text, texts } from '@atrio/network';

/** A message's `msgType`. */
export const MsgType = { join: 0, notify: 1, text: 2, file: 3 } as const;

/** By their code. */
const platforms = ['unknown', 'web', 'mobile', 'desktop'] as const;
type DevicePlatform = (typeof platforms)[number];
export const platformCode = (platform: DevicePlatform): number => platforms.indexOf(platform);
/** Nothing for a code that no platform has. */
export const platformOf = (code: number): DevicePlatform | undefined => platforms[code];

/** Who sends, and what kind of message it is. */
const base = { deviceId: text, deviceName: text, msgType: int, platform: int, data: text };

/** "I am here, and can be reached there." */
export class JoinMessage extends Model(
  { ...base, address: texts, messagePort: from('message_port', int), filePort: from('file_port', int) },
  loose,
) {}

class NotifyMessage extends Model({ ...base, hash: text, address: texts, port: int }, loose) {}

export class TextMessage extends Model({ ...base, content: text }, loose) {}

/** A file that can be fetched from its sender. */
export class FileMessage extends Model(
  { ...base, fileName: text, filePath: text, fileSize: text, address: texts, port: int },
  loose,
) {
  /** Where its sender can be reached from here, such as "http://192.168.1.5:13000"; never sent. */
  url = '';

  /** What to fetch, also when the sender's path holds signs that mean something else in an address. */
  get link(): string {
    const path = this.filePath.replace(/%(?![\da-f]{2})|[?#]/gi, encodeURIComponent);
    return this.url + path;
  }
}

export type BaseMessage = JoinMessage | NotifyMessage | TextMessage | FileMessage;
/** What is shown in the room. */
export type ShownMessage = TextMessage | FileMessage;

const kinds = [JoinMessage, NotifyMessage, TextMessage, FileMessage];

export const MessageFactory = {
  /** Throws for a kind of message that there isn't. */
  fromJson(json: JsonMap): BaseMessage {
    const { msgType } = new NotifyMessage(json);
    const Message = kinds[msgType];
    if (!Message) throw new RangeError(`No message has the type ${msgType}`);
    return new Message(json);
  },
};

/** Somebody who has joined the room. */
export type Device = {
  id: string;
  name: string;
  platform: DevicePlatform;
  /** "http://" and the address that answers, or nothing for one that can't be reached, such as a browser. */
  address: string;
  /** Where it takes messages. */
  port: number;
};

/** Bytes that a room takes as one message. */
export const longestMessage = 2 ** 20;

/** Whether no room would take this text. */
export const isTooLong = (text: string): boolean =>
  new Blob([JSON.stringify(text)]).size > longestMessage - roomForSender;
const roomForSender = 10_000;

/** The wire's way to say how long a file is. */
export const getFileSize = (bytes: number): string => `${bytes}Byte`;
