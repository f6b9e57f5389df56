/*
 * Draws an article as a waterfall card: a cover, sometimes a badge on it, and a panel with the
 * title, its company and the collect count. The article's type picks the picture's shape and badge
 * from a table, and a type that isn't listed gets no badge and a shape judged from the cover
 * itself. A tap on the company goes to appJump, while CardTap hands the model back through onTap.
 */
import { u } from '@atrio/toolkit';
import { DesignImageNetwork, WrapperImage } from '@atrio/widgets';
import { appJump } from '../../common/jump/app_jump_manager';
import type { ItemWorkModel } from '../../global/business/item_work_model';
import card from './card.module.css';
import { CardTap } from './card_tap';
import { CollectCount, CompanyLine } from './company_line';
import { HighlightText } from './highlight_text';
import css from './item_article.module.css';

type ItemArticleProps = {
  model: ItemWorkModel;
  keyword?: string;
  onTap: (model: ItemWorkModel) => void;
};

/** What each kind of article looks like. */
const looks: Record<string, { ratio: number; tag?: string }> = {
  攻略: { ratio: 0.625, tag: 'icon/icon_item_article1' },
  開箱: { ratio: 1 / 1.4, tag: 'icon/icon_item_article2' },
  案例: { ratio: 2 / 3 },
};

/** An article in a waterfall: a tall picture with its title on it. */
export function ItemArticle({ model, keyword = '', onTap }: ItemArticleProps) {
  // For a type that isn't listed, a cover of ratio 1.5 is framed at 0.625 and one of 0.6 at 1 /
  // 1.3, about 0.77. The comparison is strict, so exactly 0.625 also takes 1 / 1.3.
  const { coverImg, company } = model;
  // A wide picture leaves the more room below for the title.
  const { ratio, tag } = looks[model.articleType] ?? {
    ratio: coverImg.aspectRatio > 0.625 ? 0.625 : 1 / 1.3,
  };
  return (
    <article className={card.card}>
      <DesignImageNetwork src={coverImg.url} aspectRatio={ratio} />
      {tag && <WrapperImage name={tag} alt={model.articleType} height={u(40)} className={css.tag} />}
      <div className={card.panel}>
        <HighlightText text={model.name} keyword={keyword} />
        <div className={css.foot}>
          <CompanyLine
            name={company.name}
            logoUrl={company.logoUrl}
            onTap={() => appJump(company.appJumpModel)}
          >
            <CollectCount count={model.collectCount} />
          </CompanyLine>
        </div>
      </div>
      <CardTap label={model.name} onTap={() => onTap(model)} />
    </article>
  );
}
