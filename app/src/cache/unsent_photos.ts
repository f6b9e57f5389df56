const name = 'unsent-chat-photos';
const open = () => globalThis.caches?.open(name); // a page without https has none
const addressOf = (id: string) => `/${name}/${id}`;

/** Photos on their way into a chat, a post or a board, kept on the phone so that none is lost if the app is closed. */
export const unsentPhotos = {
  async keep(id: string, photo: Blob): Promise<void> {
    await (await open())?.put(addressOf(id), new Response(photo));
  },

  async find(id: string): Promise<Blob | undefined> {
    const found = await (await open())?.match(addressOf(id));
    return found?.blob();
  },

  async drop(id: string): Promise<void> {
    await (await open())?.delete(addressOf(id));
  },

  async clear(): Promise<void> {
    await globalThis.caches?.delete(name);
  },
};
