import { Model, many, one } from '@atrio/network';
import { BaseListController } from '@atrio/ostra_mvc';
import { appJump } from '../../actions/app_jump_manager';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { MetaBean } from '../../models/meta_model';
import { WorkModel } from '../../models/work_model';
import { FirebaseEvent } from '../../statistics/firebase_event';

class PanoramicListBean extends Model({ data: many(WorkModel), meta: one(MetaBean) }) {}

export class PanoramicListController extends BaseListController<WorkModel, PanoramicListBean> {
  readonly loadApi = 'api/vr_works';
  readonly data = PanoramicListBean;

  /** Each time that a card has come into view, also after a refresh. */
  onListItemAppear = ({ id }: WorkModel): void => {
    FirebaseEvent.add('QL_ALBG_ID', { parameter: id });
    FirebaseEvent.add('ALBG_ID', { parameter: id });
  };

  onListItemClick = ({ id, isNew }: WorkModel): void => {
    if (isNew) FirebaseEvent.add('QJLB_ZXLBDJ');
    FirebaseEvent.add('QJLB_LBDJ');
    void WorksBrowserManager.redirect(id);
  };

  onListItemCompanyClick = ({ company }: WorkModel): void => {
    FirebaseEvent.add('QJLB_GSDJ');
    appJump(company.appJumpModel);
  };

  onNavigationSearchClick = (): void => {
    void this.push('SearchPage', { searchIndex: 0 });
  };
}
