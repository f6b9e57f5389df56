/*
 * Draws two ranked lists side by side from the loaded offers. HotBoards gives each its picture,
 * width, entries and tap handler, and the generic Board draws the rows, leaving the text of a row
 * to the child function.
 */
import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import type { SearchBefore } from './search_before';
import type { SearchBeforeData } from './search_before_data';
import css from './search_boards.module.css';

/**
 * Picture names by the icon value of an entry: 'honor' shows search/word_prize. A value that isn't
 * listed leaves the row without a badge.
 */
const badges: Record<string, string> = { honor: 'word_prize', hot: 'word_hot', recommend: 'word_recommend' };

/** A board is never shorter. */
const leastRows = 10;

type HotBoardsProps = { before: SearchBefore; data: SearchBeforeData };

/** The hottest companies and works, side by side. */
export function HotBoards({ before, data }: HotBoardsProps) {
  const { hotCompanies, hotWorks } = data;
  return (
    <div className={css.boards}>
      <Board
        name="熱門公司"
        picture="hot_company"
        width={482}
        entries={hotCompanies}
        onTap={before.onHotCompanyItemTap}
      >
        {({ name }) => <span className="line1">{name}</span>}
      </Board>
      <Board
        name="熱門作品"
        picture="hot_works"
        width={606}
        entries={hotWorks}
        onTap={before.onHotWorksItemTap}
      >
        {({ name, company }) => (
          <>
            <span className={`${css.work} line1`}>{name}</span>
            <span className={`${css.company} line1`}>{company.name}</span>
          </>
        )}
      </Board>
    </div>
  );
}

/**
 * Entry ties the entries, the tap handler and the child function to one type, so the rows of the
 * works board can read a company.
 */
type BoardProps<Entry> = {
  name: string;
  picture: string;
  width: number;
  entries: readonly Entry[];
  onTap: (entry: Entry) => void;
  children: (entry: Entry) => ReactNode;
};

/**
 * Asks of an entry only an id, which serves as the React key and so must be unique within a board,
 * and an icon for the badge. The rank is the position in the list, counted from 1.
 */
function Board<Entry extends { id: number; icon: string }>(props: BoardProps<Entry>) {
  const { name, picture, width, entries, onTap, children } = props;
  // The least height is ten rows of 88 and 16 more, 896 before u() scales it, so a short list
  // leaves room below and a longer one grows past it.
  return (
    <section className={css.board} style={{ width: u(width) }} aria-label={name}>
      <WrapperImage name={`search/${picture}`} width="100%" height={u(100)} />
      <ol className={css.rows} style={{ minHeight: u(leastRows * 88 + 16) }}>
        {entries.map((entry, index) => (
          <li key={entry.id}>
            <button type="button" className={css.row} onClick={() => onTap(entry)}>
              <b>{index + 1}</b>
              {children(entry)}
              {badges[entry.icon] && <WrapperImage name={`search/${badges[entry.icon]}`} size={u(32)} />}
            </button>
          </li>
        ))}
      </ol>
    </section>
  );
}
