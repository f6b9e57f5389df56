import { spawn } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';
import type { Duplex } from 'node:stream';
import { linePath } from '../../../packages/toolbox/src/transfer/line_frames.ts';

/** Only the app's own page can read this, since it is given to no other. */
const token = randomUUID();

/** Another site's page names that site. */
const isOwnPage = ({ headers: { origin = '', host } }: IncomingMessage) =>
  URL.canParse(origin) && new URL(origin).host === host;

/** Gives the app's page what opens the line; fits connect. */
export function giveLineToken(request: IncomingMessage, response: ServerResponse, next: () => void): void {
  if (request.url !== linePath || request.method !== 'POST') return next();
  if (!isOwnPage(request)) return void response.writeHead(403).end();
  response.setHeader('content-type', 'application/json');
  response.end(JSON.stringify({ token }));
}

/** Starts a host for the line that a page opens; false for any other socket. */
export function takeLine(request: IncomingMessage, socket: Duplex, head: Buffer): boolean {
  const [place, query] = (request.url ?? '').split('?');
  if (place !== linePath) return false;
  if (!isOwnPage(request) || new URLSearchParams(query).get('token') !== token) {
    socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
    return true;
  }
  // The process has the line as its fourth file, and ends with it.
  const main = path.resolve(import.meta.dirname, 'main.ts');
  const code = `await (await import('vite')).runnerImport(${JSON.stringify(main)})`;
  const key = `${request.headers['sec-websocket-key']}`;
  const host = spawn(process.execPath, ['--input-type=module', '-e', code, '--', key], {
    stdio: ['ignore', 'inherit', 'inherit', 'pipe'],
  });
  const line = host.stdio[3] as Duplex;
  line.write(head);
  for (const [from, to] of [
    [socket, line],
    [line, socket],
  ])
    from.on('error', () => to.destroy()).pipe(to);
  return true;
}
