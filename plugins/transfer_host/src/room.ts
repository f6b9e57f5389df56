import { clock, readJson } from '@atrio/basics';
import { logD, logE, logW } from '@atrio/log_wrapper';
import { isJsonMap, type JsonMap } from '@atrio/network';
import { callRoom } from '@atrio/toolbox/transfer/call_room';
import type { ToPage } from '@atrio/toolbox/transfer/line_frames';
import {
  type BaseMessage,
  type Device,
  FileMessage,
  getFileSize,
  JoinMessage,
  MessageFactory,
  MsgType,
  platformCode,
  platformOf,
  type ShownMessage,
  TextMessage,
} from '@atrio/toolbox/transfer/messages';
import { getUrlByAddressAndPort } from '@atrio/toolbox/transfer/reachable_address';
import type { OwnDevice } from '@atrio/toolbox/transfer/transfer_room';
import { type OfferedFile, OfferedFiles } from './offered_files';
import { Refusal } from './refusal';
import { Turns } from './turns';
import { Visits } from './visits';

/** Milliseconds that another room has to take a message. */
const patience = 5000;
/** Rooms that hear of each other answer with a join, which needs no answer. */
const joinPause = 10_000;
/** Characters in which a device says who it is and where. */
const longestJoin = 10_000;
const mostDevices = 100;

type Ports = { message: number; file: number; upload: number };

/** Where a message came from: the address of its sender, and its visit if it is a browser. */
export type Origin = { address: string; visit: string };

/** Who is in the room, and what they say to each other. */
export class Room {
  readonly files = new OfferedFiles();
  readonly visits = new Visits();

  private ports: Ports = { message: -1, file: -1, upload: -1 };
  private readonly turns = new Turns();
  /** When other rooms were last told of this one. */
  private readonly joined = new Map<string, number>();

  constructor(
    private readonly device: OwnDevice,
    private devices: readonly Device[],
    private readonly localAddress: () => string[],
    private readonly tell: (frame: ToPage) => void,
  ) {}

  /** Once others can come. */
  open(ports: Ports): void {
    this.ports = ports;
    this.tellState();
    // They may have known this room by another port.
    for (const url of this.reachable) void this.sendJoinEvent(url);
  }

  /** What visitors need to know. */
  get facts() {
    const { id: deviceId, name: deviceName } = this.device;
    return { deviceId, deviceName, uploadPort: this.ports.upload };
  }

  tellState(): void {
    const { devices, ports } = this;
    this.tell({
      type: 'state',
      addresses: this.localAddress(),
      messagePort: ports.message,
      peers: [...devices],
    });
  }

  /** Tells another room of this one, which answers by joining here. */
  async sendJoinEvent(url: string): Promise<boolean> {
    const now = clock.now();
    if (now - (this.joined.get(url) ?? 0) < joinPause) return true;
    this.joined.set(url, now);
    logD(`send join event: ${url}`);
    const { message: messagePort, file: filePort } = this.ports;
    const places = { address: this.localAddress(), message_port: messagePort, file_port: filePort };
    const isThere = await post(
      url,
      new JoinMessage({ ...this.self, ...places, msgType: MsgType.join }).toJson(),
    );
    if (!isThere) {
      logE('发送加入消息失败');
      this.joined.delete(url);
    }
    return isThere;
  }

  sendText(content: string): void {
    this.sendMessage(new TextMessage({ ...this.self, msgType: MsgType.text, content }));
  }

  /** Lets everybody know of a file of this device. */
  offerFile(file: OfferedFile): FileMessage {
    const message = this.messageOf(file, this.self);
    this.sendMessage(message);
    return message;
  }

  /** Shows a file that somebody has sent here, and lets the others fetch it. */
  receiveFile(file: OfferedFile, deviceId: string, { address, visit }: Origin): void {
    const sender = this.devices.find(({ id }) => id === deviceId);
    const message = this.messageOf(file, {
      deviceId: deviceId || address,
      deviceName: sender?.name || address,
      platform: platformCode(sender?.platform ?? 'web'),
    });
    message.url = `http://${this.localAddress()[0] ?? '127.0.0.1'}:${this.ports.file}`;
    this.show(message);
    this.sendMessage(message, visit);
  }

  /** Takes what others post; what it means for the room follows later. Throws for what is no message. */
  receiveMessage(body: string, origin: Origin): void {
    const json = parse(body);
    if (json.msgType === 'exit') return this.onClose(String(json.deviceId));
    const message = read(json);
    if (message instanceof JoinMessage && body.length > longestJoin) throw new Refusal(413, '消息太长');
    if (message.deviceId === this.device.id) return;
    void this.turns.take(message.deviceId, () => this.dispatchMessage(message, origin));
  }

  /** Tells the other rooms that this one closes. */
  async close(): Promise<void> {
    const exit = { ...this.self, msgType: 'exit' };
    await Promise.all(this.reachable.map((url) => post(url, exit, 1000)));
  }

  private get self() {
    const { id, name } = this.device;
    return { deviceId: id, deviceName: name, platform: platformCode('mobile') };
  }

  /** Where the other rooms take messages. */
  private get reachable() {
    return [...new Set(this.devices.filter((it) => it.address).map((it) => `${it.address}:${it.port}`))];
  }

  private onClose(deviceId: string) {
    for (const { id, address, port } of this.devices)
      if (id === deviceId) this.joined.delete(`${address}:${port}`);
    this.devices = this.devices.filter(({ id }) => id !== deviceId);
    this.tellState();
  }

  private async dispatchMessage(message: BaseMessage, { address, visit }: Origin) {
    if (message instanceof JoinMessage) {
      if (platformOf(message.platform) === 'web') this.visits.begin(visit);
      await this.onConnect(message, await getUrlByAddressAndPort(message.address, message.filePort, address));
    } else if (message instanceof FileMessage) {
      const url = await getUrlByAddressAndPort(message.address, message.port, address);
      message.url = `${url}:${message.port}`;
    }
    if (!(message instanceof FileMessage || message instanceof TextMessage)) return;
    this.show(message);
    // Other rooms tell their friends themselves.
    if (this.visits.has(visit)) this.sendMessage(message, visit);
    else this.visits.add(message.toJson());
  }

  private async onConnect(
    { deviceId: id, deviceName: name, platform, messagePort: port }: JoinMessage,
    url: string,
  ) {
    const device: Device = { id, name, platform: platformOf(platform)!, address: url, port };
    const isKnown = this.devices.some((other) => other.id === id);
    this.devices = isKnown
      ? this.devices.map((other) => (other.id === id ? device : other))
      : [...this.devices, device].slice(-mostDevices);
    logW(`connectedDevice: ${JSON.stringify(this.devices)}`);
    this.tellState();
    if (url) await this.sendJoinEvent(`${url}:${port}`);
  }

  private messageOf(file: OfferedFile, sender: Pick<FileMessage, 'deviceId' | 'deviceName' | 'platform'>) {
    return new FileMessage({
      ...sender,
      msgType: MsgType.file,
      fileName: file.name,
      filePath: this.files.add(file),
      fileSize: getFileSize(file.size),
      address: this.localAddress(),
      port: this.ports.file,
    });
  }

  private show(message: ShownMessage) {
    const url = message instanceof FileMessage ? message.url : '';
    this.tell({ type: 'message', message: message.toJson(), url });
  }

  /** Sends a message to every room and every browser, but for the one that it came from. */
  private sendMessage(message: ShownMessage, visit?: string) {
    const json = message.toJson();
    this.visits.add(json, visit);
    for (const url of this.reachable) void this.turns.take(url, async () => void (await post(url, json)));
  }
}

function parse(body: string): JsonMap {
  const json = readJson(body);
  if (isJsonMap(json)) return json;
  throw new Refusal(400, 'A message is a JSON object.');
}

function read(json: JsonMap): BaseMessage {
  try {
    const message = MessageFactory.fromJson(json);
    if (!(message instanceof JoinMessage) || platformOf(message.platform)) return message;
  } catch {}
  throw new Refusal(400, 'There is no such message or platform.');
}

/** Whether the room there has taken the message. */
async function post(url: string, message: JsonMap, limit = patience): Promise<boolean> {
  const headers = { 'content-type': 'application/json', 'user-agent': 'transfer_host' };
  const { status } = await callRoom(`${url}/message`, { message, headers, patience: limit });
  return status === 200;
}
