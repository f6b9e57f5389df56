/*
 * Runs one room on behalf of a page at the other end of a WebSocket. Text frames carry JSON
 * commands, and the first needed is "open", which starts the servers and announcements and then
 * makes the room available to the others. Offered files stay in the page: when one is read, the
 * host asks for it piece by piece, and binary frames bring the pieces back, matched by call
 * number. When the line closes, the waiting pieces are rejected and all that was started is ended.
 */
import { logD } from '@atrio/log_wrapper';
import type { Reach, ToHost, ToPage } from '@atrio/toolbox/transfer/line_frames';
import type { WebSocket } from 'ws';
import { hearBroadcasts, startBroadcast } from './broadcast';
import type { Network } from './network';
import type { OfferedFile } from './offered_files';
import { Room } from './room';
import {
  type Asset,
  fileHandler,
  messageHandler,
  type OpenServer,
  openServer,
  uploadHandler,
} from './servers';
import type { Store } from './stored_file';

export type HostOptions = {
  network: (reach: Reach) => Network;
  store: Store;
  /** The files of the browser client, by their path. */
  client: () => Promise<ReadonlyMap<string, Asset>>;
};

type Opening = Extract<ToHost, { type: 'open' }>;
type Offer = Extract<ToHost, { type: 'offer' }>;

/**
 * In bytes, 1 MiB. With its call number a piece must fit the largest message that the line's
 * WebSocketServer accepts.
 */
const pieceSize = 2 ** 20;

/** The room that a page has open: it lives as long as the line to that page. */
export class Host {
  /**
   * Unset until the servers are up; texts, offers and refreshes that come earlier are dropped.
   */
  private room?: Room;
  private readonly endings: (() => unknown)[] = [];
  /** Pieces of files that the page was asked for. */
  private readonly calls = new Map<number, { resolve(piece: Buffer): void; reject(error: Error): void }>();
  private lastCall = 0;

  /** Settles when the room is closed and all of it has ended. */
  readonly closed: Promise<void>;

  constructor(
    private readonly line: WebSocket,
    private readonly options: HostOptions,
  ) {
    // Binary frames are pieces of files, all others JSON. A command that fails closes the line
    // through fail, and with it the room.
    line.on('message', (data: Buffer, isBinary) => {
      if (isBinary) this.takePiece(data);
      else this.receive(JSON.parse(String(data))).catch(this.fail);
    });
    this.closed = new Promise((resolve) => {
      line.on('close', () => this.close().finally(resolve));
    });
  }

  /**
   * An arrow function, because it is handed on without its object, to the Room and to whoever
   * takes it out of the host.
   */
  readonly tell = (frame: ToPage) => this.line.send(JSON.stringify(frame));

  /** The reason reaches the page, if it is short. */
  private fail = (error: Error) => this.line.close(1011, error.message.slice(0, 40));

  private async receive(frame: ToHost) {
    if (frame.type === 'open') await this.open(frame);
    else if (frame.type === 'text') this.room?.sendText(frame.content);
    else if (frame.type === 'offer') this.offer(frame);
    else if (frame.type === 'refresh') this.room?.tellState();
    else if (frame.type === 'unreadable') this.settle(frame.call)?.reject(new Error('The file has changed.'));
    else {
      // The page gets its answer under the same call number in any case; without a room it is
      // false.
      const isJoined = Boolean(await this.room?.sendJoinEvent(frame.link));
      this.tell({ type: 'joined', call: frame.call, isJoined });
    }
  }

  private async open({ device, peers, reach }: Opening) {
    const { store, client } = this.options;
    const network = this.options.network(reach);
    const room = new Room(device, peers, network.localAddress, this.tell);
    // Each server's end is noted as soon as it is open. If a later one fails to open, the line is
    // closed and the earlier ones are still ended.
    const serve = async (...server: Parameters<typeof openServer>): Promise<OpenServer> => {
      const open = await openServer(...server);
      this.endings.push(open.close);
      return open;
    };
    const { listenOn } = network;
    const message = await serve('message', messageHandler(room, store, client), 12000, listenOn);
    const file = await serve('file', fileHandler(room), 13000, listenOn);
    const upload = await serve('upload', uploadHandler(room, store), 13010, listenOn);
    logD(`当前可使用的端口号：${message.port}`);
    // The announcement has the port that the server reports, as in "a,12000" for a device with the
    // id "a".
    this.endings.push(
      startBroadcast(`${device.id},${message.port}`, network),
      hearBroadcasts(device.id, network),
      () => room.close(),
    );
    // Set only now, when all three servers are open, since the room is told their ports in the
    // next step.
    this.room = room;
    room.open({ message: message.port, file: file.port, upload: upload.port });
  }

  private offer({ file, name, size, lastModified }: Offer) {
    const read = (start: number, end: number) => this.readFile(file, start, end);
    // Nothing is read yet: the file's content is fetched from the page when somebody calls read.
    const offered: OfferedFile = { name, size, lastModified: new Date(lastModified), read };
    const message = this.room?.offerFile(offered);
    if (message) this.tell({ type: 'offered', file, message: message.toJson() });
  }

  /** The page has the file. Only the piece that is asked for next is on its way meanwhile. */
  private async *readFile(file: number, start: number, end: number) {
    // Answers undefined at or past the end, which also ends the loop below. From 0 to 2.5 MiB it
    // asks for 0 to 1, 1 to 2 and 2 to 2.5, then for nothing.
    const ask = (from: number) => {
      const piece = from < end ? this.askForPiece(file, from, Math.min(from + pieceSize, end)) : undefined;
      // A piece asked for ahead can fail while the one before is still being used. Without this
      // handler Node would take that for an unhandled rejection; the await below still throws the
      // error.
      piece?.catch(() => {}); // told when its turn comes
      return piece;
    };
    let next = ask(start);
    for (let at = start + pieceSize; next; at += pieceSize) {
      const piece = await next;
      // Asked for before the current piece is handed out, so the next one travels while the reader
      // is busy. As the generator then rests, no more than one is ahead.
      next = ask(at);
      yield piece;
    }
  }

  private askForPiece(file: number, start: number, end: number): Promise<Buffer> {
    return new Promise((resolve, reject) => {
      const call = ++this.lastCall;
      // Noted before the page is asked, so that the answer finds it.
      this.calls.set(call, { resolve, reject });
      this.tell({ type: 'read', call, file, start, end });
    });
  }

  private takePiece(frame: Buffer) {
    // The first four bytes are the call number, big-endian: 0, 0, 0, 5 settles call 5 with the
    // rest. A number that nobody waits for is ignored.
    this.settle(frame.readUInt32BE())?.resolve(frame.subarray(4));
  }

  /**
   * Takes the call out while looking it up, so each is settled at most once.
   */
  private settle(call: number) {
    const waiting = this.calls.get(call);
    this.calls.delete(call);
    return waiting;
  }

  private async close() {
    // No answer can come over a closed line, and whoever reads a file would wait forever.
    for (const { reject } of this.calls.values()) reject(new Error('The room is closed.'));
    await Promise.all(this.endings.map((end) => end()));
  }
}
