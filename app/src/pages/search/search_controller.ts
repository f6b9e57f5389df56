import { clock } from '@atrio/basics';
import { BaseController } from '@atrio/toolkit';
import { observable } from 'mobx';
import { hasTesterTools, testerPage } from '../../settings/tester_pages';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { recentKeywords } from './recent_keywords';
import { SearchAfter } from './search_after';
import { SearchBefore } from './search_before';
import { SearchDuring } from './search_during';

/** Where a keyword came from, for the platform. */
export type KeywordSource = { sourceType?: string; sourceId?: number };

export type Search = (keyword: string, source?: KeywordSource) => void;

/** So many taps on the search icon, each within this time after the one before, open the environment page. */
const secretTaps = 6;
const tapPause = 500;

export class SearchController extends BaseController<'SearchPage'> {
  readonly hintText = this.args.searchHint || '風格、局部、顏色、作品或公司名';
  @observable accessor inputText = '';
  /** From the first search on the page shows results. */
  @observable accessor hasSearched = false;
  /** An input method composes a character: what stands in the box is no word yet. */
  private isComposing = false;
  private iconTapCount = 0;
  private lastIconTapTime = 0;

  /** The one way a search starts. */
  readonly setSearchValue: Search = (keyword, source = {}) => {
    if (keyword) recentKeywords.add(keyword);
    this.during.clear();
    this.inputText = keyword;
    this.hasSearched = true;
    void this.after.search(keyword, source);
  };

  readonly before = new SearchBefore(this.setSearchValue);
  readonly during = new SearchDuring(this.setSearchValue);
  readonly after = new SearchAfter(this.setSearchValue, this.args.searchIndex);

  override onInit(): void {
    recentKeywords.reset();
    const from = this.args.searchFrom;
    if (from) FirebaseEventV2.searchFrom(from);
    const keyword = this.args.searchKeyword;
    if (keyword === undefined) this.before.load();
    else this.setSearchValue(keyword);
  }

  onSearchBoxChanged = (text: string): void => {
    this.inputText = text;
    if (!this.isComposing) this.during.suggest(text);
  };

  onCompositionStart = (): void => {
    this.isComposing = true;
    this.during.wait();
  };

  onCompositionEnd = (): void => {
    this.isComposing = false;
    this.during.suggest(this.inputText);
  };

  /** Keyboards put a space after a word that they suggest. */
  onSearchBoxSubmitted = (): void => {
    const keyword = this.inputText.trim();
    const page = testerPage(keyword);
    if (page) void this.push(page);
    else if (keyword) this.setSearchValue(keyword);
    else this.setSearchValue(this.hintText, { sourceType: 'search_input_keywords' });
  };

  /** The results stay. What was being composed is gone, which the input method doesn't tell. */
  onSearchValueCleared = (): void => {
    this.isComposing = false;
    this.inputText = '';
    this.during.clear();
  };

  onSearchIconTap = (): void => {
    if (!hasTesterTools()) return;
    const now = clock.now();
    const isQuick = now - this.lastIconTapTime < tapPause;
    this.lastIconTapTime = now;
    this.iconTapCount = isQuick ? this.iconTapCount + 1 : 1;
    if (this.iconTapCount < secretTaps) return;
    this.iconTapCount = 0;
    void this.push('EnvPage');
  };
}
