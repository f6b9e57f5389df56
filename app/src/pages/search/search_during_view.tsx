/*
 * Renders the suggestions and hands each tap back to the `SearchDuring` they came from. The list
 * is read from that object's observable fields, so a new answer redraws it. An item's `type` picks
 * its row: a work and a company go straight to their target, a company also offers a chat, and
 * whatever else comes starts a search for its word.
 */
import { observer } from 'mobx-react-lite';
import type { SearchKeywordItem } from '../../models/search_keyword_item';
import { splitAtKeyword } from '../../widgets/cards/highlight_text';
import type { SearchDuring } from './search_during';
import css from './search_during_view.module.css';

/** Lies over the page while there are suggestions. */
export const SearchDuringView = observer(({ during }: { during: SearchDuring }) => {
  const { suggestions } = during;
  // There is no separate flag for showing the list: `clear()` empties the array, and that alone
  // takes it off the page.
  if (!suggestions.length) return null;
  return (
    <ul className={css.list} aria-label="搜索建議">
      {suggestions.map((item, index) => (
        <li key={index}>
          <Suggestion during={during} item={item} />
        </li>
      ))}
    </ul>
  );
});

const Suggestion = observer(({ during, item }: { during: SearchDuring; item: SearchKeywordItem }) => {
  const { info } = item;
  // The mark follows `during.keyword`, for which these suggestions were fetched, not the text now
  // in the box. So it still fits the words while the next answer is awaited.
  const word = <Word text={item.word} typed={during.keyword} />;
  switch (item.type) {
    case 'work':
      return (
        <button
          type="button"
          className={`${css.row} ${css.work}`}
          onClick={() => during.onWorksItemTap(item)}
        >
          {word}
          {info.styleCn && <span className={css.style}>{info.styleCn}</span>}
        </button>
      );
    case 'company':
      return (
        <div className={css.company}>
          <button type="button" className={css.row} onClick={() => during.onWorksItemTap(item)}>
            <span className={css.facts}>
              {word}
              <span className="line1">接案預算 {info.costCn}</span>
              <span className="line1">接案地區 {info.constructionRegionCn}</span>
            </span>
          </button>
          <button type="button" className={css.chat} onClick={() => during.onCompanyIMTap(item)}>
            在線諮詢
          </button>
        </div>
      );
    default:
      return (
        <button type="button" className={css.row} onClick={() => during.onKeywordItemTap(item)}>
          {word}
        </button>
      );
  }
});

/** Marks what was typed, where it first stands in the word. */
const Word = ({ text, typed }: { text: string; typed: string }) => {
  // `after` gathers all parts from the third on, so the rest of the word is shown too.
  const [before, found, ...after] = splitAtKeyword(text, typed);
  return (
    <span className={`${css.word} line1`}>
      {before}
      {found && <mark>{found}</mark>}
      {after}
    </span>
  );
};
