/*
 * Draws the list card of an article about a finished home and reports taps on the card and on its
 * company separately, each with the whole article, so that the parent needs no lookup. It keeps no
 * state of its own.
 */
import { CM } from '@atrio/basics';
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { CardTap } from '../../widgets/cards/card_tap';
import { CompanyLine } from '../../widgets/cards/company_line';
import type { UnboxingArticleModel } from './unboxing_article_model';
import css from './unboxing_list_item_widget.module.css';

type UnboxingListItemWidgetProps = {
  /**
   * Place in the list; it only picks the background of the cover.
   */
  index: number;
  article: UnboxingArticleModel;
  onTap: (article: UnboxingArticleModel) => void;
  onCompanyTap: (article: UnboxingArticleModel) => void;
};

/** An article about a finished home: what home it is, how it begins, and whose work it shows. */
export const UnboxingListItemWidget = observer(
  ({ index, article, onTap, onCompanyTap }: UnboxingListItemWidgetProps) => {
    // Name and logo of the company go together: without a logo, the && below passes the empty logo
    // value as the name as well. The label strip is left out when the house has no known values.
    const { name, firstSentence, labels, company, coverImg, collectCount } = article;
    return (
      <article className={css.card}>
        <div className={css.cover}>
          <WrapperCachedNetworkImage
            url={coverImg.url}
            aspectRatio={16 / 9}
            background={CM.randomWithIndex(index)}
          />
          {labels.length > 0 && <span className={css.labels}>{labels.join('・')}</span>}
        </div>
        <h3 className={`${css.title} line2`}>{name}</h3>
        <p className={`${css.sentence} line2`}>{firstSentence}</p>
        <CompanyLine
          name={company.logo && company.name}
          logoUrl={company.logo}
          logoSize={48}
          onTap={() => onCompanyTap(article)}
        >
          {collectCount}人收藏
        </CompanyLine>
        <CardTap label={name} onTap={() => onTap(article)} />
      </article>
    );
  },
);
