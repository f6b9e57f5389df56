import { randomBytes } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { pipeline } from 'node:stream/promises';
import { lookup, mimes } from 'mrmime';

mimes.tgz = 'application/zip';

/** A file that others may fetch. */
export type OfferedFile = {
  name: string;
  size: number;
  lastModified: Date;
  /** The bytes from `start` up to, but not including, `end`. */
  read(start: number, end: number): AsyncIterable<Uint8Array>;
};

export class OfferedFiles {
  private readonly files = new Map<string, OfferedFile>();

  /** The path to fetch it by. It tells nothing of where the file is kept. */
  add(file: OfferedFile): string {
    const id = randomBytes(6).toString('hex');
    this.files.set(id, file);
    return `/${id}/${encodeURIComponent(file.name.toWellFormed())}`;
  }

  find(path: string): OfferedFile | undefined {
    return this.files.get(path.split('/')[1]);
  }
}

/** Answers with the file or the wanted part of it. */
export async function sendFile(
  { method, headers, url = '' }: IncomingMessage,
  response: ServerResponse,
  file: OfferedFile,
): Promise<void> {
  const { name, size, lastModified } = file;
  const changed = Math.floor(lastModified.getTime() / 1000) * 1000;
  if (changed <= Date.parse(headers['if-modified-since'] ?? '')) return void response.writeHead(304).end();

  response.setHeader('last-modified', new Date(changed).toUTCString());
  response.setHeader('accept-ranges', 'bytes');
  const type = lookup(name);
  if (type) response.setHeader('content-type', type);
  if (new URLSearchParams(url.split('?')[1]).get('download') === 'true')
    response.setHeader(
      'content-disposition',
      `attachment;filename=${encodeURIComponent(name.toWellFormed())}`,
    );

  const range = wantedRange(headers.range, size);
  if (range && range.start >= size)
    return void response.writeHead(416, { 'content-range': `bytes */${size}` }).end();
  const { start, end } = range ?? { start: 0, end: size };
  if (range) response.setHeader('content-range', `bytes ${start}-${end - 1}/${size}`);
  response.writeHead(range ? 206 : 200, { 'content-length': end - start });
  if (method === 'HEAD') response.end();
  else await pipeline(file.read(start, end), response);
}

/** Nothing for what asks for no single range that makes sense: then the whole file is sent. */
function wantedRange(header = '', size: number): { start: number; end: number } | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header) ?? [];
  if (!first && !last) return;
  if (!first) return { start: Math.max(0, size - Number(last)), end: size };
  const start = Number(first);
  if (last && Number(last) < start) return;
  return { start, end: last ? Math.min(Number(last) + 1, size) : size };
}
