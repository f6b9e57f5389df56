import { CommonStatePage } from '@atrio/toolkit';
import css from './no_comments.module.css';

/** In the place of comments on a page that shows more than these. */
export const NoComments = () => (
  <div className={css.place}>
    <CommonStatePage
      imagePath="/assets/images/placeholder/placeholder_empty_comment.webp"
      text="暫無評論"
      width={420}
      height={240}
    />
  </div>
);
