/*
 * Shows a company's reviews in a sheet with a close button. The controller in this file ties the
 * list to the company named in the page's arguments, and the page draws each entry with
 * CommentItem below a line on where the reviews come from.
 */
import { BaseController, BasePage, PageTitle, u } from '@atrio/toolkit';
import { Bone, CloseButton, RefreshNotifier, ScrollingList, Skeleton, WrapperAppBar } from '@atrio/widgets';
import { CompanyCommentModel } from '../../models/company_details_model';
import { CommentItem } from './comment_item';
import css from './company_reviews_page.module.css';

/**
 * Private to this file, so it doesn't clash with the exported class of the same name in
 * company_reviews_controller.ts. Unlike that one, it has no onInit that asks for the first page.
 */
class CompanyReviewsController extends BaseController<'CompanyReviewsPage'> {
  readonly list = new RefreshNotifier({
    path: 'hyperf/companies/:companyId/article_comments',
    params: { companyId: this.args.companyID },
    item: CompanyCommentModel,
    pageSize: 10,
  });
}

/** In a sheet: all that home owners say about a company. */
export const CompanyReviewsPage = BasePage({
  name: 'CompanyReviewsPage',
  backgroundColor: '#fff',
  binding: () => new CompanyReviewsController(),
  appBar: () => (
    <WrapperAppBar
      leading={<CloseButton className={css.close} size={u(32)} color="var(--ink3)" />}
      title={<PageTitle className="fw5">業主評價</PageTitle>}
    />
  ),
  // React writes data-follows out as "true" or "false", so the first review carries the attribute
  // too; a style has to test its value, not its presence.
  body: ({ list }) => (
    <ScrollingList
      list={list}
      onRefresh={false}
      header={<p className={css.source}>評價來源：使用Atrio設計服務業主的真實反饋</p>}
      skeleton={<ReviewsSkeleton />}
      empty={null}
    >
      {(review, index) => (
        <div className={css.review} data-follows={index > 0}>
          <CommentItem review={review} />
        </div>
      )}
    </ScrollingList>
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
