import { readJson } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { loose, toMap } from '@atrio/network';

SpManager.keepSecret('ChatDrafts');

const read = () => toMap(readJson(SpManager.getString('ChatDrafts')));

/** Whoever comes back to a chat finds what was typed there. */
export const chatDrafts = {
  find: (uid: string): string => loose.text(read()[uid]),

  keep(uid: string, text: string): void {
    const { [uid]: _, ...others } = read();
    SpManager.setString('ChatDrafts', JSON.stringify(text ? { ...others, [uid]: text } : others));
  },
};
