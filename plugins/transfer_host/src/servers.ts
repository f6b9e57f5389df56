/*
 * Serves a room over HTTP: one handler takes and hands out messages and the browser client, one
 * sends offered files, one stores uploads. Each request first passes through answer, which sets
 * the shared headers, turns away what isn't from near, and makes a reply of a thrown Refusal, so
 * handlers refuse by throwing. All three handlers work on the same Room, where an upload becomes
 * an offered file once it is stored. Closing a server cuts its connections and then waits for the
 * answers still at work.
 */
import { createReadStream } from 'node:fs';
import {
  createServer,
  type IncomingHttpHeaders,
  type IncomingMessage,
  type RequestListener,
  type ServerResponse,
} from 'node:http';
import path from 'node:path';
import { pipeline } from 'node:stream/promises';
import { logE, logI } from '@atrio/log_wrapper';
import { longestMessage } from '@atrio/toolbox/transfer/messages';
import busboy from 'busboy';
import { isNear } from './network';
import { sendFile } from './offered_files';
import { Refusal } from './refusal';
import type { Origin, Room } from './room';
import { piecesOf, type Store, type StoredFile, storeFile, tooLarge } from './stored_file';

/** A file of the browser client. */
export type Asset = { type: string; body: string | Uint8Array };

type Handler = (request: IncomingMessage, response: ServerResponse) => unknown;
export type OpenServer = { port: number; close(): Promise<void> };

/** Listens on the first free port of the ten from `firstPort` on. */
export async function openServer(
  name: string,
  handler: Handler,
  firstPort: number,
  host: string,
): Promise<OpenServer> {
  // Answers still at work. Each takes itself out once it has settled, so that close waits for no
  // more than what is left.
  const busy = new Set<Promise<void>>();
  const listener: RequestListener = (request, response) => {
    const work = answer(handler, request, response).finally(() => busy.delete(work));
    busy.add(work);
  };
  for (let port = firstPort; port < firstPort + 10; port++) {
    // With no limit on the time of a request, a large upload over a slow network isn't cut.
    // Request line and headers may have 16 KB together; Node itself answers 431 to more.
    const server = createServer({ requestTimeout: 0, maxHeaderSize: 2 ** 14 }, listener);
    // Any error counts as a port that can't be had, so a host that can't be bound fails ten times
    // and ends in the error below.
    const isOpen = await new Promise<boolean>((resolve) => {
      server.once('error', () => resolve(false)).listen(port, host, () => resolve(true));
    });
    if (!isOpen) continue;
    return {
      port,
      async close() {
        // The order matters: no new connections, then the open ones are cut, which makes their
        // uploads fail, and only then does waiting for them come to an end.
        server.close();
        server.closeAllConnections();
        await Promise.all([...busy]); // they tidy up what has come only in part
      },
    };
  }
  throw new Error(`没有可用的端口：${name} ${firstPort}–${firstPort + 9}`);
}

/** Pages of any address may ask. */
const corsHeaders = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': '*',
  'access-control-allow-methods': '*',
  'access-control-allow-credentials': 'true',
};

/** A web site that somebody reads meanwhile has no business here, nor has one that gives out our address as its own. */
function isFromNear({ socket, headers }: IncomingMessage): boolean {
  const { host = 'localhost', origin = 'http://localhost' } = headers; // browsers always name them
  const hosts = [`http://${host}`, origin].map((address) =>
    URL.canParse(address) ? new URL(address).hostname : '',
  );
  return [socket.remoteAddress ?? '', ...hosts].every(isNear);
}

async function answer(handler: Handler, request: IncomingMessage, response: ServerResponse) {
  // Set before anything can be refused, so that a page can read a refusal too.
  for (const [name, value] of Object.entries(corsHeaders)) response.setHeader(name, value);
  try {
    if (!isFromNear(request)) throw new Refusal(403, '只接受本地网络的请求');
    if (request.method === 'OPTIONS') response.writeHead(204).end();
    else await handler(request, response);
  } catch (error) {
    // Once the headers are out the status can't change; cutting the connection shows the caller
    // that the body isn't whole.
    if (response.headersSent || response.destroyed) return void response.destroy();
    // The text of an unexpected error goes to the log alone; the caller gets a plain 500.
    const refusal = error instanceof Refusal ? error : new Refusal(500, '传输服务出错');
    if (refusal !== error) logE(`${request.method} ${request.url}: ${error}`);
    response.writeHead(refusal.status, { 'content-type': plainText }).end(refusal.message);
    request.resume(); // some read no answer before they have sent everything
  }
}

const plainText = 'text/plain; charset=utf-8';
const pathOf = ({ url = '' }: IncomingMessage) => url.split('?')[0];
const queryOf = ({ url = '' }: IncomingMessage) => new URLSearchParams(url.split('?')[1]);

/** Browsers name their visit; others are told apart by their address and program. */
function originOf(request: IncomingMessage): Origin {
  const address = request.socket.remoteAddress ?? '';
  const visit = queryOf(request).get('visit') ?? `${address} ${request.headers['user-agent']}`;
  return { address, visit };
}

/** Takes and hands out messages, and serves the browser client. */
export function messageHandler(
  room: Room,
  { maxSize }: Store,
  client: () => Promise<ReadonlyMap<string, Asset>>,
): Handler {
  return async (request, response) => {
    const path = pathOf(request);
    if (path === '/message' && request.method === 'POST') {
      // Throws for what is no message, so "success" means that it was understood. Showing it and
      // passing it on follow later.
      room.receiveMessage(await readText(request), originOf(request));
      response.setHeader('content-type', plainText);
      response.end('success');
    } else if (path === '/message' && request.method === 'GET') {
      response.end(room.visits.next(originOf(request).visit) ?? '{}');
    } else if (path === '/room') {
      response.end(JSON.stringify({ ...room.facts, maxSize }));
    } else {
      const asset = (await client()).get(path === '/' ? '/index.html' : path);
      if (!asset) throw new Refusal(404, 'Not Found');
      response.setHeader('content-type', asset.type);
      response.end(asset.body);
    }
  };
}

async function readText(request: IncomingMessage): Promise<string> {
  // Without the header this compares NaN, which is never greater, so a chunked body gets past here
  // and is counted below.
  if (Number(request.headers['content-length']) > longestMessage) throw new Refusal(413, '消息太长');
  const pieces: Buffer[] = [];
  let length = 0;
  for await (const piece of piecesOf(request)) {
    length += piece.length;
    if (length > longestMessage) throw new Refusal(413, '消息太长');
    pieces.push(piece);
  }
  // Joined before decoding, since a character of several bytes may be split between two pieces.
  return Buffer.concat(pieces).toString();
}

/** Says that this room can be reached, and sends the offered files. */
export const fileHandler =
  ({ files }: Room): Handler =>
  async (request, response) => {
    const path = pathOf(request);
    if (path === '/check_token') return response.end('success');
    const file = files.find(path);
    if (!file) throw new Refusal(404, 'Not Found');
    await sendFile(request, response, file);
  };

const uploadPage = `<!DOCTYPE html>
<html lang="en">
<head><meta charset="UTF-8"><title>Document</title></head>
<body>
<form method="post" action="/file_upload" enctype="multipart/form-data">
<input type="file" name="file_upload"><br>
<input type="submit" value="UploadFile">
</form>
</body>
</html>`;

/** Stores what others send here. */
export const uploadHandler =
  (room: Room, store: Store): Handler =>
  async (request, response) => {
    const receive = (file: StoredFile) => {
      const name = path.basename(file.path);
      logI(`success ${name}`);
      // createReadStream counts its end in, read doesn't. An empty file would ask for an end of
      // -1, so it gets no stream at all.
      const read = (start: number, end: number) =>
        start < end ? createReadStream(file.path, { start, end: end - 1 }) : noBytes();
      const offer = { name, size: file.size, lastModified: new Date(), read };
      room.receiveFile(offer, queryOf(request).get('deviceId') ?? '', originOf(request));
    };
    const place = pathOf(request);
    if (place === '/check_token') return response.end('web token access');
    if (place !== '/file' && place !== '/file_upload') {
      response.setHeader('content-type', 'text/html; charset=utf-8');
      return response.end(uploadPage);
    }
    // Refuses by the announced length before anything is stored; storeFile counts the bytes that
    // really come.
    if (Number(request.headers['content-length']) > store.maxSize) throw tooLarge(store.maxSize);
    if (place === '/file') receive(await storeFile(request, headerText(request.headers.filename), store));
    else await storeForm(request, store, receive);
    response.end();
  };

async function* noBytes(): AsyncGenerator<Uint8Array> {}

/** Headers come as single bytes; names are sent in UTF-8. */
function headerText(header: string | string[] | undefined = ''): string {
  // Node gives one character for each byte, so latin1 brings the bytes back. If they are no UTF-8,
  // decoding leaves a replacement character, and the header stays as it came.
  const bytes = Buffer.from(String(header), 'latin1');
  const text = bytes.toString();
  return text.includes('\ufffd') ? String(header) : text;
}

function readForm(headers: IncomingHttpHeaders) {
  try {
    // Throws when the content type is no form. Whole paths are kept because storeFile cuts names
    // down itself, and names without a stated charset are read as UTF-8.
    return busboy({ headers, preservePath: true, defParamCharset: 'utf8' });
  } catch {
    throw new Refusal(400, '请使用表单上传文件');
  }
}

async function storeForm(request: IncomingMessage, store: Store, receive: (file: StoredFile) => void) {
  const files: Promise<void>[] = [];
  const form = readForm(request.headers);
  form.on('file', (_, body, { filename = '' }) => {
    body.on('error', () => {}); // the form fails as well, and nobody may be reading yet
    const file = storeFile(body, filename, store).then(receive);
    // Destroying the form makes the pipeline below fail with this same error, so a Refusal from
    // storeFile reaches the caller with its own status.
    file.catch((error) => form.destroy(error));
    files.push(file);
  });
  await pipeline(piecesOf(request), form);
  // The form is read to its end before the last file has its final name and is shown in the room.
  await Promise.all(files);
}
