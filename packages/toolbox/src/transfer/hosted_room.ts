/*
 * Runs a room through a single WebSocket to the host. Commands leave as JSON frames; `receive`
 * sorts what comes back by type and updates the observable state, passes messages on or settles a
 * waiting call. Offers and joins carry a number that ties the answer to its promise. A file's
 * contents stay in the page at first: an offer describes the file, and the host then reads it in
 * pieces, which return as binary frames. Once the line closes the room is over, and a new one has
 * to be opened.
 */
import { logWrapper } from '@atrio/log_wrapper';
import { observable, observableRef, runInAction } from 'mobx';
import { roomCalls } from './call_room';
import type { ToHost, ToPage } from './line_frames';
import { type Device, FileMessage, MessageFactory, MsgType, platformCode, TextMessage } from './messages';
import { roomLink } from './room_link';
import type { OnMessage, OwnDevice, TransferRoom } from './transfer_room';

/** A room of this device's own: the host beneath the page has its servers, and does what this tells it. */
export class HostedRoom implements TransferRoom {
  readonly isHost = true;
  @observable accessor isOpen = true;
  @observableRef accessor addresses: readonly string[] = [];
  @observable accessor messagePort = -1;
  @observableRef accessor peers: readonly Device[];

  /** What was asked, by number, and waits for its answer. */
  private readonly calls = new Map<number, (frame: ToPage | undefined) => void>();
  /**
   * Offered files by number, kept until the room ends because the host may ask for any part of
   * them at any time.
   */
  private readonly files = new Map<number, File>();
  /**
   * Offers and joins count on together, so their numbers can't collide in `calls`.
   */
  private lastNumber = 0;

  /** Settles once others can come, or rejects with a reason that can be shown. */
  static async open(line: WebSocket, device: OwnDevice, peers: readonly Device[], onMessage: OnMessage) {
    // The constructor sets the socket's handlers, so `open` has to be called before the line has
    // opened, or the first frame is never sent.
    const room = new HostedRoom(line, device, peers, onMessage);
    // The first state frame resolves this, and an end before it rejects with the reason. Later
    // calls of either do nothing, since a promise settles once.
    await new Promise<void>((resolve, reject) => {
      room.onState = resolve;
      room.onEnd = (reason) => reject(new Error(reason));
    });
    return room;
  }

  private onState = () => {};
  private onEnd = (_reason: string) => {};

  private constructor(
    private readonly line: WebSocket,
    readonly device: OwnDevice,
    peers: readonly Device[],
    private readonly onMessage: OnMessage,
  ) {
    this.peers = peers;
    line.binaryType = 'arraybuffer';
    // A driven browser is a test: nothing of it goes into the network.
    const reach = globalThis.navigator?.webdriver === false ? 'network' : 'machine';
    line.onopen = () => this.tell({ type: 'open', device, peers, reach });
    line.onmessage = ({ data }) => this.receive(JSON.parse(data));
    line.onclose = ({ reason }) => this.end(reason || '传输服务已停止');
  }

  sendText(content: string): TextMessage {
    // Nothing confirms a text: the returned message is built here for the sender's own list.
    this.tell({ type: 'text', content });
    const { id, name } = this.device;
    return new TextMessage({
      deviceId: id,
      deviceName: name,
      msgType: MsgType.text,
      platform: platformCode('mobile'),
      content,
    });
  }

  async offerFile(file: File): Promise<FileMessage> {
    const answer = await this.ask((number) => {
      // The call's number also becomes the file's. The file is stored before the frame goes out,
      // so it is there when the host asks for its first piece.
      this.files.set(number, file);
      const { name, size, lastModified } = file;
      return { type: 'offer', file: number, name, size, lastModified };
    });
    if (answer?.type !== 'offered') throw new Error('房间已关闭');
    return new FileMessage(answer.message);
  }

  async join(link: string): Promise<boolean> {
    const url = roomLink(link);
    // A link that gives no room address is never sent and counts as not joined, as does a room
    // that closes before the answer.
    const answer = url && (await this.ask((call) => ({ type: 'join', call, link: url.origin })));
    return answer?.type === 'joined' && answer.isJoined;
  }

  refresh(): void {
    this.tell({ type: 'refresh' });
  }

  close(): void {
    this.line.close();
    // Ends the room at once instead of waiting for the socket's close event. That event calls
    // `end` again, which then finds nothing left to settle.
    this.end('');
  }

  private tell(frame: ToHost) {
    // Frames are dropped, not queued, while the line isn't open.
    if (this.line.readyState === this.line.OPEN) this.line.send(JSON.stringify(frame));
  }

  /** Nothing when the room is closed before the answer. */
  private ask(frameFor: (number: number) => ToHost): Promise<ToPage | undefined> {
    // After the end nobody would settle a new call, so it gets its empty answer right away.
    if (!this.isOpen) return Promise.resolve(undefined);
    const number = ++this.lastNumber;
    return new Promise((resolve) => {
      this.calls.set(number, resolve);
      this.tell(frameFor(number));
    });
  }

  private answer(number: number, frame: ToPage) {
    // An answer to an unknown number is ignored.
    this.calls.get(number)?.(frame);
    this.calls.delete(number);
  }

  private receive(frame: ToPage) {
    if (frame.type === 'state') {
      // One action for all three, so that observers don't see new addresses with an old port.
      runInAction(() => {
        this.addresses = frame.addresses;
        this.messagePort = frame.messagePort;
        this.peers = frame.peers;
      });
      this.onState();
    } else if (frame.type === 'message') {
      const message = MessageFactory.fromJson(frame.message);
      // The address comes beside the message in the frame, so it has to be set before the listener
      // gets the message.
      if (message instanceof FileMessage) message.url = frame.url;
      if (message instanceof FileMessage || message instanceof TextMessage) this.onMessage(message);
    } else if (frame.type === 'offered') this.answer(frame.file, frame);
    else if (frame.type === 'joined') this.answer(frame.call, frame);
    else if (frame.type === 'read') void this.sendPiece(frame);
    else if (frame.type === 'call') roomCalls.record?.(frame.call);
    else logWrapper.log(frame);
  }

  /**
   * `end` is exclusive, as in `slice`: 0 to 1000 reads bytes 0 through 999.
   */
  private async sendPiece({ call, file, start, end }: Extract<ToPage, { type: 'read' }>) {
    try {
      const piece = await this.files.get(file)!.slice(start, end).arrayBuffer();
      const frame = new Uint8Array(4 + piece.byteLength);
      // The first four bytes hold the call's number, highest byte first, and the piece follows:
      // call 258 begins with 0, 0, 1, 2.
      new DataView(frame.buffer).setUint32(0, call);
      frame.set(new Uint8Array(piece), 4);
      this.line.send(frame);
    } catch {
      // Reached when the number is unknown or the file can no longer be read, for example because
      // it was deleted after it was chosen. The host gets an answer either way.
      this.tell({ type: 'unreadable', call });
    }
  }

  private end(reason: string) {
    this.isOpen = false;
    this.onEnd(reason);
    this.files.clear();
    // Waiting offers and joins get undefined, so that their callers go on instead of hanging.
    for (const settle of this.calls.values()) settle(undefined);
    this.calls.clear();
  }
}
