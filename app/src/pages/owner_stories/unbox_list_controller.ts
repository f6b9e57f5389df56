import { BaseController } from '@atrio/mvc';
import { RefreshNotifier } from '@atrio/widgets';
import { appJump } from '../../actions/app_jump_manager';
import { UnboxDataItemModel } from './unbox_data_item_model';

export class UnboxListController extends BaseController {
  readonly refreshNotifier = new RefreshNotifier({
    requestUrl: 'hyperf/companies/:companyId/articles',
    requestParams: { companyId: this.getArgument('companyID') ?? '' },
    item: UnboxDataItemModel,
    pageSize: 10,
  });

  override onInit(): void {
    void this.refreshNotifier.refresh();
  }

  onListItemTap = ({ appJumpModel }: UnboxDataItemModel): void => appJump(appJumpModel);
}
