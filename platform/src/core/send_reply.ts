import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { FileReply, Redirect } from './endpoint';

const compress = promisify(gzip);
const worthCompressing = 1400; // what fits into one packet anyway

/** How a reply is sent. An `isCut` one stops half-way and takes the connection with it. */
type Sending = { status: number; origin: string; isCut?: boolean };

export async function sendReply(
  request: IncomingMessage,
  response: ServerResponse,
  reply: unknown,
  { status, origin, isCut = false }: Sending,
): Promise<void> {
  if (reply instanceof Redirect) {
    response.writeHead(302, { location: reply.address }).end();
    return;
  }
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
  const part = status === 200 && !isText && askedPart(request.headers.range, body.length);
  if (part) {
    status = 206;
    headers['content-range'] = `bytes ${part.start}-${part.end - 1}/${body.length}`;
    body = body.subarray(part.start, part.end);
  }
  headers['content-length'] = body.length;
  response.writeHead(status, headers);
  if (!isCut) response.end(body);
  else response.write(body.subarray(0, body.length >> 1), () => response.destroy());
}

/** Players ask for a file in parts, to begin anywhere in it. What can't be read as a part gets the whole. */
function askedPart(range = '', size: number) {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? [];
  const start = first ? Number(first) : size - Number(last);
  const end = first && last ? Math.min(Number(last) + 1, size) : size;
  return start >= 0 && start < end ? { start, end } : undefined;
}

function jsonFile(reply: unknown, origin: string): FileReply {
  return new FileReply('application/json; charset=utf-8', jsonText(reply, origin));
}

/** JSON in which the paths of our pictures and pages, also those inside HTML, have become whole addresses. */
export const jsonText = (reply: unknown, origin: string): string =>
  JSON.stringify(reply).replace(
    /(?<=["'])\/(?=(?:pictures|uploads|notice|article)\/|decorationfrom\b)/g,
    `${origin}/`,
  );
