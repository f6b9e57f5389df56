import { BasePage, u } from '@atrio/toolkit';
import { Bone, ListView, Skeleton, WrapperAppBar, WrapperEasyRefresh, WrapperImage } from '@atrio/widgets';
import { CommentItem } from './comment_item';
import { CompanyReviewsController } from './company_reviews_controller';
import css from './company_reviews_page.module.css';

/** In a sheet: all that home owners say about a company. */
export const CompanyReviewsPage = BasePage({
  name: 'CompanyReviewsPage',
  backgroundColor: '#fff',
  binding: () => new CompanyReviewsController(),
  appBar: (page) => (
    <WrapperAppBar
      leading={
        <button type="button" className={css.close} aria-label="關閉" onClick={() => page.pop()}>
          <WrapperImage name="icon/icon_close" size={u(32)} color="var(--ink3)" />
        </button>
      }
      title={<h1 className="fw5">業主評價</h1>}
    />
  ),
  body: ({ list }) => (
    <WrapperEasyRefresh list={list} onRefresh={false}>
      <p className={css.source}>評價來源：使用Atrio設計服務業主的真實反饋</p>
      <ListView list={list} skeleton={<ReviewsSkeleton />} empty={null} noticeClassName={css.notice}>
        {(review, index) => (
          <div className={css.review} data-follows={index > 0}>
            <CommentItem review={review} />
          </div>
        )}
      </ListView>
    </WrapperEasyRefresh>
  ),
});

const ReviewsSkeleton = () => (
  <Skeleton count={3}>
    <div className={css.review}>
      <Bone width={240} height={56} radius={28} />
      <Bone height={28} top={24} />
      <Bone height={28} top={16} />
      <Bone height={200} top={24} radius={8} />
    </div>
  </Skeleton>
);
