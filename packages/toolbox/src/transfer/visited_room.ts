import { clock, random } from '@atrio/basics';
import { logW } from '@atrio/log_wrapper';
import { int, isJsonMap, type JsonMap, loose, Model, text } from '@atrio/network';
import { observable, observableRef, runInAction } from 'mobx';
import { callRoom } from './call_room';
import {
  type Device,
  FileMessage,
  getFileSize,
  JoinMessage,
  MessageFactory,
  MsgType,
  platformCode,
  TextMessage,
} from './messages';
import { getUrlByAddressAndPort } from './reachable_address';
import { roomLink } from './room_link';
import type { OnMessage, OwnDevice, TransferRoom } from './transfer_room';

/** What a room tells its visitors about itself. Rooms of other makes may tell nothing. */
class RoomFacts extends Model({ deviceId: text, deviceName: text, uploadPort: int, maxSize: int }, loose) {}

const pollPause = 500;
const usualUploadPort = 13010;

/** Another device's room, visited as a browser does: it asks for messages, since nobody can call it. */
export class VisitedRoom implements TransferRoom {
  readonly isHost = false;
  readonly addresses = [];
  readonly messagePort = -1;
  @observable accessor isOpen = true;
  @observableRef accessor peers: readonly Device[] = [];

  private isClosed = false;
  private link = '';
  private uploadPort = usualUploadPort;
  /** Bytes that a file may have there. */
  private maxSize = Number.POSITIVE_INFINITY;
  /** Each visit gets all messages, also those from before it. */
  private readonly visit = random.id();
  private stopPolling = () => {};
  /** Texts go one after another, so that they arrive in order. */
  private sending = Promise.resolve();

  constructor(
    readonly device: OwnDevice,
    private readonly onMessage: OnMessage,
  ) {
    window.addEventListener('pagehide', this.sayGoodbye);
  }

  async join(link: string): Promise<boolean> {
    const url = roomLink(link);
    const facts = url && (await askForFacts(url.origin));
    if (!url || !facts || this.isClosed || !(await this.sayHello(url.origin))) return false;
    if (this.link !== url.origin) this.leave();
    this.link = url.origin;
    this.uploadPort = facts.uploadPort || usualUploadPort;
    this.maxSize = facts.maxSize || Number.POSITIVE_INFINITY;
    runInAction(() => {
      this.isOpen = true;
      this.peers = [deviceAt(url, facts)];
    });
    this.stopPolling();
    this.stopPolling = this.poll();
    return true;
  }

  sendText(content: string): TextMessage {
    const message = new TextMessage({ ...this.sender, msgType: MsgType.text, content });
    this.sending = this.sending.then(() => this.deliver(message.toJson()));
    return message;
  }

  async offerFile(file: File, onProgress?: (share: number) => void): Promise<FileMessage> {
    if (!this.link) throw new Error('还没有加入房间');
    const { hostname } = new URL(this.link);
    if (file.size > this.maxSize) throw new Error(`文件不能超过 ${Math.floor(this.maxSize / 2 ** 20)} MB`);
    await upload(`http://${hostname}:${this.uploadPort}/file?${this.asVisitor}`, file, onProgress);
    return new FileMessage({
      ...this.sender,
      msgType: MsgType.file,
      fileName: file.name,
      fileSize: getFileSize(file.size),
    });
  }

  refresh(): void {}

  close(): void {
    this.leave();
    this.isClosed = true;
    window.removeEventListener('pagehide', this.sayGoodbye);
  }

  private get sender() {
    const { id, name } = this.device;
    return { deviceId: id, deviceName: name, platform: platformCode('web') };
  }

  private get asVisitor() {
    return new URLSearchParams({ visit: this.visit, deviceId: this.device.id });
  }

  private leave() {
    this.stopPolling();
    this.sayGoodbye();
    this.link = '';
    this.peers = [];
  }

  /** Sent also while the page closes. If the browser brings the page back, the room is found again. */
  private readonly sayGoodbye = () => {
    const goodbye = JSON.stringify({ ...this.sender, msgType: 'exit' });
    if (this.link) navigator.sendBeacon(this.messagesAt(this.link), goodbye);
    this.isOpen = false;
  };

  private messagesAt(link: string) {
    return `${link}/message?${this.asVisitor}`;
  }

  /** Waits for a room that is away until it knows this device again; what it refuses isn't sent again. */
  private async deliver(message: JsonMap) {
    while (this.link && !(this.isOpen && (await this.post(this.link, message)))) await clock.wait(pollPause);
  }

  /** The status, 0 when nobody answers. As plain text, so that browsers send it without asking first. */
  private async post(link: string, message: JsonMap): Promise<number> {
    return (await callRoom(this.messagesAt(link), { message, patience: 5000 })).status;
  }

  private async sayHello(link: string): Promise<boolean> {
    const hello = new JoinMessage({ ...this.sender, msgType: MsgType.join });
    return (await this.post(link, hello.toJson())) === 200;
  }

  /** Takes what is there, then looks again every half second, until the answer is called. */
  private poll(): () => void {
    let isOver = false;
    const ask = async () => {
      while (!isOver) {
        const json = await fetchJson(this.messagesAt(this.link));
        if (isOver) return;
        await this.notice(json !== undefined);
        if (json && Object.keys(json).length) await this.receive(json);
        else await clock.wait(pollPause);
      }
    };
    void ask();
    return () => {
      isOver = true;
    };
  }

  /** A room that is back may have been opened anew, and know nobody. */
  private async notice(isThere: boolean) {
    if (isThere === this.isOpen) return;
    if (isThere) await this.sayHello(this.link);
    this.isOpen = isThere;
  }

  private async receive(json: JsonMap) {
    try {
      const message = MessageFactory.fromJson(json);
      if (message instanceof FileMessage) {
        const url = await getUrlByAddressAndPort(message.address, message.port, new URL(this.link).hostname);
        message.url = `${url}:${message.port}`;
      }
      if (message instanceof TextMessage || message instanceof FileMessage) this.onMessage(message);
    } catch (error) {
      logW(`The room sent what can't be read. ${error}`);
    }
  }
}

/** Nothing when nobody answers in time. Rooms of other makes have no facts, and browsers hide that they say so. */
async function askForFacts(link: string): Promise<RoomFacts | undefined> {
  try {
    const reply = await fetch(`${link}/room`, { signal: AbortSignal.timeout(3000) });
    return new RoomFacts(reply.ok ? await reply.json().catch(() => ({})) : {});
  } catch (error) {
    return (error as Error).name === 'TimeoutError' ? undefined : new RoomFacts({});
  }
}

async function fetchJson(url: string): Promise<JsonMap | undefined> {
  try {
    const json: unknown = await (await fetch(url, { signal: AbortSignal.timeout(5000) })).json();
    return isJsonMap(json) ? json : undefined;
  } catch {
    return;
  }
}

const deviceAt = ({ origin, host, hostname, port }: URL, { deviceId, deviceName }: RoomFacts): Device => ({
  id: deviceId || origin,
  name: deviceName || host,
  platform: 'mobile',
  address: `http://${hostname}`,
  port: Number(port || 80),
});

/** XMLHttpRequest alone tells how much has been sent. */
function upload(url: string, file: File, onProgress?: (share: number) => void): Promise<void> {
  return new Promise((resolve, reject) => {
    const call = new XMLHttpRequest();
    call.open('POST', url);
    call.setRequestHeader('filename', asHeader(file.name));
    call.upload.onprogress = ({ loaded, total }) => onProgress?.(loaded / total);
    call.onload = () => (call.status === 200 ? resolve() : reject(new Error(call.responseText)));
    call.onerror = () => reject(new Error('发送失败，请检查网络'));
    call.send(file);
  });
}

/** A header takes single bytes only: those of the text in UTF-8. */
const asHeader = (text: string) =>
  String.fromCharCode(...new TextEncoder().encode(text.replace(/[\0\r\n]/g, ' ')));
