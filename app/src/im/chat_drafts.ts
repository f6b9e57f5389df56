import { readJson } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { loose, toMap } from '@atrio/network';
import { onSignOut } from '../user';

declare module '@atrio/cache' {
  interface Preferences {
    /** JSON of what has been typed and not sent, by the peer's name in the chat. */
    ChatDrafts: 'text';
  }
}

SpManager.keepSecret('ChatDrafts');
SpManager.follow('ChatDrafts');
onSignOut(() => SpManager.remove('ChatDrafts'));

const read = () => toMap(readJson(SpManager.getString('ChatDrafts')));

/** Whoever comes back to a chat finds what was typed there. */
export const chatDrafts = {
  find: (uid: string): string => loose.text(read()[uid]),

  keep(uid: string, text: string): void {
    const { [uid]: _, ...others } = read();
    SpManager.setString('ChatDrafts', JSON.stringify(text ? { ...others, [uid]: text } : others));
  },
};
