import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Platform } from '../platform/src';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.wasm': 'application/wasm',
};

const roomPicture = /^\/pictures\/room\/.*\/(\w+)\/[^/]*\.(\w+)$/;

/** Serves a folder the way a good host does: packed once, kept in memory. The platform answers before it. */
export async function serve(folder: string, platform?: Platform) {
  const cache = new Map<string, { headers: Record<string, string>; body: Buffer }>();
  const load = async (path: string) => {
    const type = types[extname(path)] ?? 'application/octet-stream';
    const raw = await readFile(join(folder, path));
    const isPacked = /text|svg/.test(type);
    const body = isPacked ? gzipSync(raw) : raw;
    const headers = {
      'content-type': type,
      'cache-control': extname(path) === '.html' ? 'no-cache' : 'max-age=3600',
      'content-length': String(body.length),
      ...(isPacked && { 'content-encoding': 'gzip' }),
    };
    return { headers, body };
  };
  const server = createServer((request, response) => {
    const answer = async () => {
      const path = normalize(new URL(request.url!, 'http://x').pathname).replace(/\/$/, '/index.html');
      try {
        if (!cache.has(path)) cache.set(path, await load(path));
        const { headers, body } = cache.get(path)!;
        response.writeHead(200, headers).end(body);
      } catch {
        response.writeHead(404).end();
      }
    };
    // To draw a room takes longer than to show it: one stands for all of its shape.
    request.url = request.url!.replace(roomPicture, '/pictures/room/modern/living/white/$1/1-0.$2');
    // What the app tells outside services, only the stand-in platform writes down.
    if (platform && request.url !== '/_stand_in/record') platform.handle(request, response, answer);
    else void answer();
  });
  if (platform) server.on('upgrade', platform.upgrade);
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
}
