/*
 * Draws an article of the browsing history as a card with its cover, title and three counts, and
 * the placeholders for a list of such cards. The card leaves the tap to CardTap, which gets the
 * title as its label, and hands the whole article to the caller.
 */
import { Bone, Skeleton, WrapperCachedNetworkImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ArticleModel } from '../../models/article_model';
import { CardTap } from '../../widgets/cards/card_tap';
import { Count } from '../../widgets/cards/company_line';
import css from './article_list_item.module.css';

/**
 * Takes the article itself and not its id, since the history's listSelect may have to tick that
 * very object.
 */
type ArticleListItemProps = { article: ArticleModel; onTap: (article: ArticleModel) => void };

/** An article across the whole width of the browsing history. */
export const ArticleListItem = observer(({ article, onTap }: ArticleListItemProps) => (
  <article className={css.card}>
    <WrapperCachedNetworkImage url={article.coverImg} aspectRatio={16 / 9} background="var(--fill)" />
    <h2 className={`${css.title} line2`}>{article.title}</h2>
    <p className={css.counts}>
      <Count icon="icon/icon_eye" label="瀏覽" size={32} count={article.viewCount} />
      <Count icon="icon/icon_praise_grey" label="按讚" size={32} count={article.favorCount} />
      <Count icon="icon/icon_collect_grey" label="收藏" size={32} count={article.collectCount} />
    </p>
    <CardTap label={article.title} onTap={() => onTap(article)} />
  </article>
));

/**
 * The cover has the same 16 / 9 as the real card; change both together, or the content jumps when
 * the articles arrive.
 */
export const ArticleSkeletonWidget = () => (
  <div className={css.skeleton}>
    <Skeleton count={4} gap={32}>
      <div>
        <Bone aspectRatio={16 / 9} />
        <div className={css.frame}>
          <Bone width={600} height={20} />
          <Bone width={300} height={20} top={30} />
        </div>
      </div>
    </Skeleton>
  </div>
);
