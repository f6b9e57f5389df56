import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import type { ESEventModel } from '../../models/es_event_model';
import type { ItemWorkModel } from '../../models/item_work_model';

/** An entry of a list; its kind, where several stand in it. */
type Exposed = { readonly type?: string; readonly id: string | number; readonly exposure: ESEventModel };

/** What a page with a waterfall tells the behaviour log about its cards. Each page has its own. */
export class FeedEvents {
  private readonly exposed = new Set<string>();

  /** An entry counts once for as long as the page lives, also when it is loaded again. */
  expose = ({ type, id, exposure }: Exposed): void => {
    const key = `${type}_${id}`;
    if (this.exposed.has(key)) return;
    this.exposed.add(key);
    shellServices.saveEventV1(exposure);
  };

  /** Follows a tap on a card. */
  open = ({ click, appJumpModel }: ItemWorkModel): void => {
    shellServices.saveEventV1(click);
    appJump(appJumpModel);
  };
}
