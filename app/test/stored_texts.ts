/*
 * Runs a single function inside the page, because databases, storage, caches, files and
 * notifications can be read only from the page's own origin. The databases come first: the key
 * that opens sealed settings is found among their values, and `unseal` needs it when local and
 * session storage are read. What is found goes into one list, which is handed back to the test as
 * plain text to search through.
 */
import type { Page } from 'playwright-core';

/**
 * All that the browser keeps for the app, as pairs of place and text. Sealed settings are opened; files are read to
 * their end, with what was deleted in them.
 */
export const storedTexts = (page: Page): Promise<[place: string, text: string][]> =>
  page.evaluate(async () => {
    const found: [string, string][] = [];
    let key: CryptoKey | undefined;

    const answer = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve) => {
        request.onsuccess = () => resolve(request.result);
      });
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await answer(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        const values: unknown[] = await answer(database.transaction(store).objectStore(store).getAll());
        // The first key found is kept as an object, since its text in the next line would be just
        // {}.
        key ??= values.find((value) => value instanceof CryptoKey);
        found.push([name, JSON.stringify(values)]);
      }
      // A connection left open would hold up a later upgrade or deletion of the database by the
      // app.
      database.close();
    }

    const unseal = async (text: string) => {
      if (!text.startsWith('sealed:')) return text;
      // After the 7 characters of the prefix comes base64: 12 bytes of initialization vector, then
      // the ciphertext with its 16-byte tag. Of 40 bytes, 28 are thus decrypted, to 12 bytes of
      // text.
      const bytes = Uint8Array.from(atob(text.slice(7)), (char) => char.charCodeAt(0));
      const algorithm = { name: 'AES-GCM', iv: bytes.subarray(0, 12) };
      return new TextDecoder().decode(await crypto.subtle.decrypt(algorithm, key!, bytes.subarray(12)));
    };
    for (const storage of [localStorage, sessionStorage])
      for (const [name, text] of Object.entries(storage)) found.push([name, await unseal(text)]);

    for (const name of await caches.keys()) {
      const cache = await caches.open(name);
      for (const { url } of await cache.keys()) {
        const isOfBuild = new URL(url).pathname.startsWith('/assets/'); // the same for everybody
        // The lookup goes by address alone, without the headers of the first request, so an answer
        // stored with a Vary header might not match otherwise.
        const text = isOfBuild ? '' : await (await cache.match(url, { ignoreVary: true }))?.text();
        // Addresses are decoded so that Chinese text in them can be searched for as it is written.
        found.push([name, decodeURI(url) + text]);
      }
    }

    type Folder = { values(): AsyncIterable<Folder | FileSystemFileHandle> };
    const readFolder = async (folder: Folder) => {
      for await (const entry of folder.values()) {
        // Only files have `getFile`; anything else is a folder and is read in turn.
        if (!('getFile' in entry)) await readFolder(entry);
        else {
          const file = await entry.getFile().catch(() => undefined); // some come and go
          found.push(['file', (await file?.text()) ?? '']);
        }
      }
    };
    await readFolder((await navigator.storage.getDirectory()) as never);

    for (const registration of await navigator.serviceWorker.getRegistrations())
      for (const { title, body } of await registration.getNotifications())
        found.push(['notification', `${title} ${body}`]);
    found.push(['window', `${document.title} ${decodeURI(location.href)}`]);
    return found;
  });
