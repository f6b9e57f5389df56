/*
 * Loads a list of works from one endpoint and answers what its page reports. The card handlers
 * record their statistics first and navigate after, while the search button only navigates. They
 * are arrow fields because the page passes most of them on bare, and `this` must still hold.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { appJump } from '../../actions/app_jump_manager';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { OldWorkModel } from '../../models/work_model';
import { FirebaseEvent } from '../../statistics/firebase_event';

export class PanoramicListController extends BaseController {
  readonly list = new RefreshNotifier({ path: 'api/vr_works', item: OldWorkModel });

  /** Each time that any of a card has come into view, also after a refresh. */
  onListItemAppear = ({ id }: OldWorkModel): void => {
    FirebaseEvent.add('QL_ALBG_ID', { parameter: id });
    FirebaseEvent.add('ALBG_ID', { parameter: id });
  };

  onListItemClick = ({ id, isNew }: OldWorkModel): void => {
    // A new work adds two events, QJLB_ZXLBDJ and then QJLB_LBDJ, another one only the second.
    if (isNew) FirebaseEvent.add('QJLB_ZXLBDJ');
    FirebaseEvent.add('QJLB_LBDJ');
    void WorksBrowserManager.redirect(id);
  };

  onListItemCompanyClick = ({ company }: OldWorkModel): void => {
    FirebaseEvent.add('QJLB_GSDJ');
    appJump(company.appJumpModel);
  };

  onNavigationSearchClick = (): void => {
    void this.push('SearchPage', { searchIndex: 0 });
  };
}
