/*
 * Lists the reviews the user has written and lets them delete one. A tap asks for confirmation,
 * sends the deletion, and takes the row out of the loaded list once that has succeeded, so the
 * list needn't be fetched again.
 */
import { flag, from, int, loose, Model, many, one, text } from '@atrio/network';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { CompanyModel } from '../../models/company_model';
import { ImageModel } from '../../models/image_model';
import { jsonClient, send, untilGone } from '../../network';
import { chooseAction } from '../../widgets/dialogs';

/** What the user has written about a company. */
export class CompanyCommentListModel extends Model(
  {
    id: int,
    content: text,
    /** How far the platform has checked it. */
    statusCn: from('status_cn', text),
    isRecommend: from('is_recommend', flag),
    createdAt: from('created_at', text),
    company: one(CompanyModel),
    images: many(ImageModel),
  },
  loose,
) {}

export class MyCompanyCommentController extends BaseController {
  readonly list = new RefreshNotifier({
    path: 'hyperf/service_comments/user',
    item: CompanyCommentListModel,
  });

  onListItemTap = async ({ id }: CompanyCommentListModel): Promise<void> => {
    // Closing the dialog without a choice ends here, before anything is sent.
    if (!(await chooseAction({ delete: '刪除' }, { warning: 'delete' }))) return;
    // Fills the :commentId placeholder of the path below.
    const call = { params: { commentId: id } };
    const path = 'hyperf/service_comments/:commentId';
    // A failed deletion leaves the row in place and skips the success message.
    if (!(await send(() => untilGone(jsonClient.delete(path, call)), { failed: '刪除失敗' }))) return;
    this.list.remove([id]);
    ToastManager.show('刪除成功');
  };
}
