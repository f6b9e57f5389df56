// Seals texts that must not be stored in the clear. The key lives in IndexedDB and can be used, but not
// read, by the page. Where the browser offers no lasting key, a sealed text opens only during this run.
import { logW } from '@atrio/log_wrapper';

const mark = 'sealed:';
const algorithm = 'AES-GCM';
const ivLength = 12;

let key: Promise<CryptoKey | undefined> | undefined;
/** By their sealed form: the texts of a run without any encryption. */
const keptInMemory = new Map<string, string>();

export const isSealed = (text: string) => text.startsWith(mark);

export async function seal(text: string): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(ivLength));
  const secret = await (key ??= openKey());
  if (!secret) {
    const reference = mark + toBase64(iv);
    keptInMemory.set(reference, text);
    return reference;
  }
  const sealed = await crypto.subtle.encrypt({ name: algorithm, iv }, secret, new TextEncoder().encode(text));
  return mark + toBase64(new Uint8Array([...iv, ...new Uint8Array(sealed)]));
}

/** Nothing when the text was sealed with another key or is damaged. */
export async function unseal(sealed: string): Promise<string | undefined> {
  const secret = await (key ??= openKey());
  if (!secret) return keptInMemory.get(sealed);
  try {
    const bytes = Uint8Array.from(atob(sealed.slice(mark.length)), (char) => char.charCodeAt(0));
    const iv = bytes.subarray(0, ivLength);
    const text = await crypto.subtle.decrypt({ name: algorithm, iv }, secret, bytes.subarray(ivLength));
    return new TextDecoder().decode(text);
  } catch {
    return undefined;
  }
}

function toBase64(bytes: Uint8Array): string {
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
}

async function openKey(): Promise<CryptoKey | undefined> {
  if (!crypto.subtle) {
    logW('No encryption on this origin: secrets are kept until the app is closed.');
    return undefined;
  }
  try {
    return await lastingKey();
  } catch (error) {
    logW(`No lasting key: secrets are kept until the app is closed. ${error}`);
    return newKey();
  }
}

const newKey = () =>
  crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, ['encrypt', 'decrypt']);

async function lastingKey(): Promise<CryptoKey> {
  const opening = indexedDB.open('secret_box', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore('keys');
  const database = await answer(opening);
  const keys = () => database.transaction('keys', 'readwrite').objectStore('keys');
  const read = () => answer<CryptoKey | undefined>(keys().get('main'));
  try {
    const stored = await read();
    if (stored) return stored;
    // Another tab may add its key at the same moment: the first one stays, and both use it.
    const made = await newKey();
    await answer(keys().add(made, 'main')).catch(() => {});
    return (await read()) ?? made;
  } finally {
    database.close();
  }
}

function answer<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
