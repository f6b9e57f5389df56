import { ExpandableTextOneLine, WrapperCachedNetworkImage } from '@atrio/widgets';
import type { CompanyCommentModel } from '../../models/company_details_model';
import css from './comment_item.module.css';

/** What a home owner says about the company, in full. */
export const CommentItem = ({ review }: { review: CompanyCommentModel }) => (
  <article>
    <header className={css.author}>
      <WrapperCachedNetworkImage url={review.authorAvatar} className={css.avatar} />
      <strong className="line1">{review.author}</strong>
      <time>{review.publishTime}</time>
    </header>
    <ExpandableTextOneLine
      text={review.comments}
      maxLines={3}
      isExpand={false}
      className={css.words}
      more="…展開"
    />
    {review.images.length > 0 && (
      <div className={css.pictures}>
        {review.images.slice(0, 3).map((url, index) => (
          <WrapperCachedNetworkImage key={`${index} ${url}`} url={url} className={css.picture} />
        ))}
      </div>
    )}
  </article>
);
