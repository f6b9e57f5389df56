/*
 * Draws one work of a list as a card with a cover, labels, title and foot, and hands a tap on it
 * to the page. `sourcePage` decides what is written on the cover, which rooms are named and
 * whether the work can be refused. The refusing button calls `askWhyNot`, which sets
 * `showNotInterest` on the model; while that is set, `NotInterestLayer` lies on the card, and it
 * clears the mark when it closes.
 */
import { DesignImageNetwork } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ItemSourcePage, ItemWorkModel } from '../../models/item_work_model';
import card from '../cards/card.module.css';
import { CardTap } from '../cards/card_tap';
import { HighlightText } from '../cards/highlight_text';
import { CardFoot } from './card_foot';
import css from './item_work.module.css';
import { askWhyNot, NotInterestLayer } from './not_interest_layer';

type ItemWorkProps = {
  model: ItemWorkModel;
  /** Marked in the title. */
  keyword?: string;
  sourcePage: ItemSourcePage;
  onTap: (model: ItemWorkModel) => void;
  /** The user has said why the work doesn't interest; the list should let it go. */
  onNotInterest?: (model: ItemWorkModel) => void;
};

/** A work in a waterfall. On the home page the user can refuse it. */
export const ItemWork = observer(
  ({ model, keyword = '', sourcePage, onTap, onNotInterest }: ItemWorkProps) => {
    const { coverImg } = model;
    const isOverlaid = sourcePage === 'home' || sourcePage === 'find_style';
    // `false` on other pages and an empty string when both parts are missing; either way the
    // paragraph on the cover is left out.
    const area = isOverlaid && [model.regionCn, model.sectionCn].filter(Boolean).join('·');
    const rooms = sourcePage === 'find_style' ? model.roomCn : model.patternCn;
    // Missing parts go before the joining, so no separator is left over: size and style alone give
    // one dot between them.
    const labels = [model.sizeCn, rooms, model.budgetCn, model.styleCn].filter(Boolean).join(' · ');

    return (
      <article className={card.card}>
        <div className={css.cover}>
          <DesignImageNetwork src={coverImg.url} aspectRatio={coverImg.aspectRatio} />
          {area && <p className={css.area}>{area}</p>}
          {sourcePage === 'home' && (
            <button
              type="button"
              className={css.close}
              aria-label="不感興趣"
              onClick={() => askWhyNot(model)}
            />
          )}
        </div>
        <div className={card.text}>
          <p className={`${css.labels} line1`}>{labels}</p>
          <HighlightText text={model.name} keyword={keyword} />
          <CardFoot model={model} className={css.foot} />
        </div>
        <CardTap label={model.name} onTap={() => onTap(model)} />
        {model.showNotInterest && <NotInterestLayer model={model} onNotInterest={onNotInterest} />}
      </article>
    );
  },
);
