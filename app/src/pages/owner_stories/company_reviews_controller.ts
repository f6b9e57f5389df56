import { BaseController } from '@atrio/mvc';
import { RefreshNotifier } from '@atrio/widgets';
import { CompanyCommentModel } from '../../models/company_details_model';

export class CompanyReviewsController extends BaseController {
  readonly refreshNotifier = new RefreshNotifier({
    requestUrl: 'hyperf/companies/:companyId/article_comments',
    requestParams: { companyId: this.getArgument('companyID') ?? '' },
    item: CompanyCommentModel,
    pageSize: 10,
  });

  override onInit(): void {
    void this.refreshNotifier.refresh();
  }
}
