import { DesignImageNetwork } from '@atrio/widgets';
import type { ItemWorkModel } from '../../models/item_work_model';
import card from '../cards/card.module.css';
import { CardTap } from '../cards/card_tap';
import { HighlightText } from '../cards/highlight_text';
import { CardFoot } from './card_foot';
import css from './item_article.module.css';

type ItemArticleProps = {
  model: ItemWorkModel;
  keyword?: string;
  onTap: (model: ItemWorkModel) => void;
};

/** What each kind of article looks like; one with a colour says what it is. */
const looks: Record<string, { ratio: number; color?: string }> = {
  攻略: { ratio: 0.625, color: '#25c489' },
  開箱: { ratio: 1 / 1.4, color: '#e28e68' },
  案例: { ratio: 2 / 3 },
};

/** An article in a waterfall: a tall picture with its title on it. */
export function ItemArticle({ model, keyword = '', onTap }: ItemArticleProps) {
  const { coverImg } = model;
  // A wide picture leaves the more room below for the title.
  const { ratio, color } = looks[model.articleType] ?? {
    ratio: coverImg.aspectRatio > 0.625 ? 0.625 : 1 / 1.3,
  };
  return (
    <article className={card.card}>
      <DesignImageNetwork src={coverImg.url} aspectRatio={ratio} />
      {color && (
        <b className={css.tag} style={{ backgroundColor: color }}>
          {model.articleType}
        </b>
      )}
      <div className={card.panel}>
        <HighlightText text={model.name} keyword={keyword} />
        <CardFoot model={model} className={css.foot} />
      </div>
      <CardTap label={model.name} onTap={() => onTap(model)} />
    </article>
  );
}
