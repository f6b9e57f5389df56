/*
 * Keeps the owners' articles about one company, ten to a page, loads the first on initialisation
 * and opens a tapped article through its jump description.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { appJump } from '../../actions/app_jump_manager';
import { UnboxDataItemModel } from './unbox_data_item_model';

export class UnboxListController extends BaseController {
  readonly list = new RefreshNotifier({
    path: 'hyperf/companies/:companyId/articles',
    params: { companyId: this.getArgument('companyID') ?? '' },
    item: UnboxDataItemModel,
    pageSize: 10,
  });

  override onInit(): void {
    void this.list.refresh();
  }

  /**
   * An arrow function, so it can be handed over as a handler by itself.
   */
  onListItemTap = ({ appJumpModel }: UnboxDataItemModel): void => appJump(appJumpModel);
}
