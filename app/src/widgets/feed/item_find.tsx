/*
 * Lists the suggested keywords of an entry as buttons under a title. Unlike most cards it has no
 * tap target for the whole card, since each word leads somewhere else.
 */
import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { ItemWorkModel } from '../../models/item_work_model';
import type { SearchKeywordItem } from '../../models/search_keyword_item';
import card from '../cards/card.module.css';
import css from './item_find.module.css';

type ItemFindProps = {
  model: ItemWorkModel;
  /**
   * Gets the tapped keyword, not the model, and its place in `model.words`, counted from 0.
   */
  onTap: (keyword: SearchKeywordItem, index: number) => void;
};

/** Keywords that the user may be looking for. */
export const ItemFind = ({ model, onTap }: ItemFindProps) => (
  <section className={`${card.card} ${css.find}`}>
    <h3 className={css.title}>
      <WrapperImage name="search/search_may_search" size={u(36)} />
      你可能在找
    </h3>
    {model.words.map((keyword, index) => (
      <button type="button" key={index} className={css.word} onClick={() => onTap(keyword, index)}>
        <span className="line1">{keyword.word}</span>
        <WrapperImage name="icon/icon_arrow_left" size={u(24)} className={css.arrow} />
      </button>
    ))}
  </section>
);
