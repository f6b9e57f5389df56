import { logW } from '@atrio/log_wrapper';

const name = 'unsent-chat-photos';
const open = () => globalThis.caches?.open(name); // a page without https has none
const addressOf = (id: string) => `/${name}/${id}`;

/** Photos on their way into a chat, a post or a board, kept on the phone so that none is lost if the app is closed. */
export const unsentPhotos = {
  /** On a full phone it is sent all the same, but doesn't outlive a restart. */
  async keep(id: string, photo: Blob): Promise<void> {
    try {
      await (await open())?.put(addressOf(id), new Response(photo));
    } catch (error) {
      logW(`A photo on its way can't be kept. ${error}`);
    }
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
