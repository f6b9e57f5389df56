import { createHash } from 'node:crypto';
import { readFile, rename, writeFile } from 'node:fs/promises';
import sharp from 'sharp';
import { notFound, refuse } from '../core/api_error';
import { FileReply, get, post } from '../core/endpoint';
import type { Run } from '../core/run';
import { keepUpload, uploads } from '../core/uploads';
import { drawPicture } from '../pictures';

const caching = { 'cache-control': 'public, max-age=3600' };
// A picture opened by itself is a document: it must not run or load anything.
const harmless = {
  'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; img-src data:",
};

/** So many drawings are kept; the oldest go first. */
const capacity = 300;

/** The latest drawings: a phone that scrolls back and forth asks for the same ones again. */
const drawn = new Map<string, Promise<FileReply>>();

export const pictureEndpoints = [
  get('pictures/*', ({ path }) => {
    const reply = drawn.get(path) ?? deliver(path);
    drawn.set(path, reply);
    if (drawn.size > capacity) drawn.delete(drawn.keys().next().value!);
    return reply;
  }),

  post('api/images', ({ run, member, fields }) => keepPicture(run, fields.file('image'), member.id)),

  get('uploads/:id', (call) => {
    const upload = uploads(call.run).get(call.id('id')) ?? notFound();
    return new FileReply(upload.type, upload.bytes, { ...caching, ...harmless });
  }),
];

/** Keeps a picture that somebody sent; 0 stands for a visitor. */
export async function keepPicture(run: Run, file: Blob | undefined, uploadedBy: number) {
  const bytes = new Uint8Array((await file?.arrayBuffer()) ?? refuse('請選擇圖片'));
  const type = pictureType(bytes) ?? refuse('只支援 JPG、PNG、GIF 和 WebP 圖片');
  const { width, height } = await readSize(bytes);
  const id = keepUpload(run, { type, bytes, uploadedBy, width, height });
  return { id: `${id}`, url: `/uploads/${id}` };
}

async function deliver(path: string): Promise<FileReply> {
  const headers = { ...caching, ...harmless };
  const draw = () => drawPicture(`/${path}`) ?? notFound();
  if (!path.includes('.webp')) return new FileReply('image/svg+xml', draw(), headers);
  const width = Number(/!w(\d{2,3})$/.exec(path)?.[1]) || undefined;
  return new FileReply('image/webp', await sharedPhoto(path, () => takePhoto(draw(), width)), headers);
}

/** Platforms that run side by side take each photo once when `PHOTO_FOLDER` names a place for them. */
async function sharedPhoto(path: string, take: () => Promise<Buffer>): Promise<Buffer> {
  const folder = process.env.PHOTO_FOLDER;
  if (!folder) return take();
  const file = `${folder}/${createHash('sha1').update(path).digest('hex')}`;
  const stored = await readFile(file).catch(() => undefined);
  if (stored) return stored;
  const photo = await take();
  const unfinished = `${file}.${process.pid}`;
  await writeFile(unfinished, photo);
  await rename(unfinished, file);
  return photo;
}

const takePhoto = (drawing: string, width?: number) =>
  sharp(Buffer.from(drawing)).resize(width).webp({ quality: 80, effort: 2 }).toBuffer();

const readSize = (bytes: Uint8Array) =>
  sharp(bytes)
    .metadata()
    .then(
      ({ autoOrient }) => autoOrient,
      () => refuse('圖片已損毀，無法讀取'),
    );

/** The type by what the file really holds; its name and stated type may say anything. */
function pictureType(bytes: Uint8Array): string | undefined {
  const start = Buffer.from(bytes.subarray(0, 12)).toString('latin1');
  if (start.startsWith('\xff\xd8\xff')) return 'image/jpeg';
  if (start.startsWith('\x89PNG\r\n\x1a\n')) return 'image/png';
  if (/^GIF8[79]a/.test(start)) return 'image/gif';
  if (/^RIFF.{4}WEBP/s.test(start)) return 'image/webp';
  return undefined;
}
