import { SpManager } from '@atrio/cache';
import { observableRef } from 'mobx';

const most = 20;

/** What was searched for on this device, the latest first. */
export const recentKeywords = new (class RecentKeywords {
  @observableRef accessor keywords: readonly string[] = [];

  /** Reads what is stored. */
  reset(): void {
    this.keywords = SpManager.getStringList('searchKeywordRecent');
  }

  add(keyword: string): void {
    this.keywords = [keyword, ...this.keywords.filter((other) => other !== keyword)].slice(0, most);
    SpManager.setStringList('searchKeywordRecent', this.keywords);
  }

  clear(): void {
    this.keywords = [];
    SpManager.remove('searchKeywordRecent');
  }
})();
