import { randomUUID } from 'node:crypto';
import { createWriteStream } from 'node:fs';
import { mkdir, open, rename, rm } from 'node:fs/promises';
import path from 'node:path';
import { type Readable, Transform } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { Refusal } from './refusal';

/** Where received files go, and how many bytes one may have. */
export type Store = { folder: string; maxSize: number };

export type StoredFile = { path: string; size: number };

/**
 * Stores a file under its name, or under a free one beside it. Until it is whole it has a name of its own, and what
 * doesn't arrive whole leaves nothing.
 */
export async function storeFile(
  body: Readable,
  name: string,
  { folder, maxSize }: Store,
): Promise<StoredFile> {
  const ownName = safeName(name);
  if (!ownName) throw new Refusal(400, '文件没有名称');
  await mkdir(folder, { recursive: true });
  const part = path.join(folder, `.${randomUUID()}.part`);
  let size = 0;
  const measure = new Transform({
    transform(piece: Buffer, _, done) {
      size += piece.length;
      done(size > maxSize ? tooLarge(maxSize) : null, piece);
    },
  });
  try {
    await pipeline(piecesOf(body), measure, createWriteStream(part, { flags: 'wx' }));
    const place = await getSafePath(folder, ownName);
    await rename(part, place);
    return { path: place, size };
  } catch (error) {
    await rm(part, { force: true });
    throw (error as NodeJS.ErrnoException).code === 'ENOSPC' ? new Refusal(507, '存储空间不足') : error;
  }
}

/** For a pipeline that may fail without cutting the line: its other end is still to be told why. */
export const piecesOf = (body: Readable) => body.iterator({ destroyOnReturn: false });

export const tooLarge = (maxSize: number) =>
  new Refusal(413, `文件不能超过 ${Math.floor(maxSize / 2 ** 20)} MB`);

/** The last part of a name or path, short enough for any disk; nothing for one that is no name. */
function safeName(name: string): string {
  const last = name.split(/[/\\]/).at(-1)!.replaceAll('\0', '').trim();
  if (/^\.*$/.test(last)) return '';
  const { name: base, ext } = splitName(last);
  return cut(base, longestName - roomForNumber - Buffer.byteLength(ext)) + ext;
}

/** Bytes. */
const longestName = 255;
const roomForNumber = '(99999)'.length;

/** An ending as long as a name is none. */
function splitName(file: string) {
  const { name, ext } = path.parse(file);
  return ext.length > 20 ? { name: file, ext: '' } : { name, ext };
}

function cut(text: string, bytes: number): string {
  let left = bytes;
  return [...text].filter((sign) => (left -= Buffer.byteLength(sign)) >= 0).join('');
}

/** Takes "a.pdf", "a(1).pdf", "a(2).pdf" and so on, whichever is free, before anybody else does. */
async function getSafePath(folder: string, file: string): Promise<string> {
  const { name, ext } = splitName(file);
  for (let number = 0; ; number++) {
    const place = path.join(folder, number ? `${name}(${number})${ext}` : file);
    try {
      await (await open(place, 'wx')).close();
      return place;
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
    }
  }
}
