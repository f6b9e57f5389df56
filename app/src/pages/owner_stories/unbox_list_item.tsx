/*
 * Draws one article as a single button that opens it through appJump. The article gives the
 * author, words and pictures, while the facts about the home in the last line come from the work
 * it belongs to.
 */
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { appJump } from '../../actions/app_jump_manager';
import { PictureGrid } from '../../widgets/company/picture_grid';
import type { UnboxDataItemModel } from './unbox_data_item_model';
import css from './unbox_list_item.module.css';

/** An owner's article in the list of a company: who lives there, what they say, and the home. */
export const UnboxListItem = observer(({ article }: { article: UnboxDataItemModel }) => {
  // Read inside the observer, so a change to an observable value such as collectCount redraws the
  // row.
  const { author, authorAvatar, publishTime, title, abstract, images, collectCount, work } = article;
  // Any of these may be empty. They are filtered before they are joined, so "A", "" and "B" give
  // "A | B" without a stray bar.
  const { styleCn, sizeCn, kindCn, regionCn, budgetCn } = work;
  return (
    <button type="button" className={css.row} onClick={() => appJump(article.appJumpModel)}>
      <WrapperCachedNetworkImage url={authorAvatar} className={css.avatar} />
      <span className={css.words}>
        <span className={css.author}>{author}</span>
        <span className={css.faint}>{publishTime}</span>
        <strong className={`${css.title} line1`}>{title}</strong>
        {abstract && (
          <span className={`${css.abstract} line3`}>
            <em>業主點評</em>
            {abstract}
          </span>
        )}
        <PictureGrid images={images} limit={3} />
        <span className={css.foot}>
          <span>{[styleCn, sizeCn, kindCn, regionCn, budgetCn].filter(Boolean).join(' | ')}</span>
          <span>{collectCount}人收藏</span>
        </span>
      </span>
    </button>
  );
});
