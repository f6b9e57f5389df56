/*
 * Keeps a company's reviews, ten to a page, and starts loading them when the controller is
 * initialised.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { CompanyCommentModel } from '../../models/company_details_model';

export class CompanyReviewsController extends BaseController {
  /**
   * A missing companyID becomes an empty string in the path.
   */
  readonly list = new RefreshNotifier({
    path: 'hyperf/companies/:companyId/article_comments',
    params: { companyId: this.getArgument('companyID') ?? '' },
    item: CompanyCommentModel,
    pageSize: 10,
  });

  override onInit(): void {
    void this.list.refresh();
  }
}
