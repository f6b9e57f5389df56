import { DateManager } from '@atrio/basics';
import { SpManager } from '@atrio/cache';

const prefix = 'ARTICLE@VIEW@';

/** Where each article was left, for the rest of the day. The app forgets all of it when it starts. */
export const ArticleViewsManager = {
  getLastViews(articleId: string): number {
    const entry = SpManager.getStringList('ArticleViews').find(isOf(articleId));
    const [, offset, hour = ''] = entry?.split('_') ?? [];
    return hour.slice(0, 8) === DateManager.currentTime('yyyyMMdd') ? Number(offset) || 0 : 0;
  },

  add(articleId: string, offset: number): void {
    const isThis = isOf(articleId);
    const others = SpManager.getStringList('ArticleViews').filter((entry) => !isThis(entry));
    const entry = `${prefix}${articleId}_${offset}_${DateManager.currentTime('yyyyMMddHH')}`;
    SpManager.setStringList('ArticleViews', [...others, entry]);
  },
};

const isOf = (articleId: string) => (entry: string) => entry.startsWith(`${prefix}${articleId}_`);
