const name = 'atrio_cache.damaged.db';

/** What was in the database when it could no longer be read, for whoever may still make sense of it. */
export const damagedCopy = {
  name,

  async keep(bytes: Uint8Array<ArrayBuffer>): Promise<void> {
    const folder = await navigator.storage.getDirectory();
    const file = await folder.getFileHandle(name, { create: true });
    const writing = await file.createWritable();
    await writing.write(bytes);
    await writing.close();
  },

  async drop(): Promise<void> {
    const folder = await globalThis.navigator?.storage?.getDirectory().catch(() => undefined);
    await folder?.removeEntry(name).catch(() => undefined); // there hardly ever is one
  },
};
