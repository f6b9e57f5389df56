import { clock } from '@atrio/basics';

interface Compression {
  /** 0 to 1. */
  quality?: number;
  /** Larger pictures are made smaller until their shorter side has so many pixels. */
  shortSide?: number;
  /** None becomes wider than this. */
  mostWidth?: number;
  type?: 'image/jpeg' | 'image/png' | 'image/webp';
}

const extensions: Record<string, string> = { 'image/jpeg': 'jpg', 'image/svg+xml': 'svg' };
const extensionOf = (type: string) => extensions[type] ?? type.split('/')[1];

/** Puts a file into the phone's downloads. */
export function saveFile(file: Blob, name: string): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = name;
  link.click();
  clock.after(60_000, () => URL.revokeObjectURL(link.href));
}

/** Pictures that come from, and go to, the phone's albums. */
export const media = {
  /** Saves a picture, or what lies at an address; false when that isn't a picture or can't be had. */
  async save(picture: string | Blob, stop?: AbortSignal): Promise<boolean> {
    try {
      const blob = typeof picture === 'string' ? await load(picture, stop) : picture;
      if (!blob.type.startsWith('image/')) return false;
      saveFile(blob, `${clock.now()}.${extensionOf(blob.type)}`);
      return true;
    } catch {
      return false;
    }
  },

  /** Pictures that the person picks, any number of them, or takes with the camera; none when they cancel. */
  pick({ isMany = false, camera = false } = {}): Promise<File[]> {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.multiple = isMany;
    if (camera) input.setAttribute('capture', 'environment');
    input.hidden = true;
    document.body.append(input); // else the browser may clear it away while somebody takes their time
    return new Promise<File[]>((resolve) => {
      input.onchange = () => resolve([...(input.files ?? [])]);
      input.oncancel = () => resolve([]);
      input.click();
    }).finally(() => input.remove());
  },

  /** A smaller copy, upright and without the notes that cameras add; nothing when the file is no picture. */
  async compress(file: Blob, options: Compression = {}): Promise<Blob | undefined> {
    const { quality = 0.85, shortSide = 1080, mostWidth = Infinity, type = 'image/jpeg' } = options;
    try {
      const bitmap = await createImageBitmap(file, { imageOrientation: 'from-image' });
      const { width, height } = bitmap;
      const scale = Math.min(1, shortSide / Math.min(width, height), mostWidth / width);
      const canvas = new OffscreenCanvas(Math.round(width * scale), Math.round(height * scale));
      const pen = canvas.getContext('2d')!;
      if (type === 'image/jpeg') {
        pen.fillStyle = '#fff';
        pen.fillRect(0, 0, canvas.width, canvas.height);
      }
      pen.drawImage(bitmap, 0, 0, canvas.width, canvas.height);
      bitmap.close();
      return await canvas.convertToBlob({ type, quality });
    } catch {
      return undefined;
    }
  },
};

async function load(address: string, signal?: AbortSignal): Promise<Blob> {
  const reply = await fetch(address, { signal });
  if (!reply.ok) throw new Error(`No picture: ${reply.status}`);
  return reply.blob();
}
