import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { FileReply } from './endpoint';

const compress = promisify(gzip);
const worthCompressing = 1400; // what fits into one packet anyway

/** How a reply is sent. An `isCut` one stops half-way and takes the connection with it. */
export type Sending = { status: number; origin: string; isCut?: boolean };

export async function sendReply(
  request: IncomingMessage,
  response: ServerResponse,
  reply: unknown,
  { status, origin, isCut = false }: Sending,
): Promise<void> {
  if (reply === undefined && !isCut) {
    response.writeHead(status === 200 ? 204 : status).end();
    return;
  }
  const file = reply instanceof FileReply ? reply : jsonFile(reply ?? {}, origin);
  let body = typeof file.body === 'string' ? Buffer.from(file.body) : file.body;
  const headers: Record<string, string | number> = {
    'content-type': file.type,
    'x-content-type-options': 'nosniff',
    'cache-control': 'no-store',
    vary: 'accept-encoding',
    ...file.headers,
  };
  const isText = /^text\/|json|svg/.test(file.type);
  if (isText && body.length > worthCompressing && /\bgzip\b/.test(`${request.headers['accept-encoding']}`)) {
    body = await compress(body, { level: 5 });
    headers['content-encoding'] = 'gzip';
  }
  headers['content-length'] = body.length;
  response.writeHead(status, headers);
  if (!isCut) response.end(body);
  else response.write(body.subarray(0, body.length >> 1), () => response.destroy());
}

/** JSON in which the paths of our pictures and pages, also those inside HTML, have become whole addresses. */
function jsonFile(reply: unknown, origin: string): FileReply {
  const text = JSON.stringify(reply).replace(
    /(?<=["'])\/(?=(?:pictures|uploads|notice)\/|decorationfrom\b)/g,
    `${origin}/`,
  );
  return new FileReply('application/json; charset=utf-8', text);
}
