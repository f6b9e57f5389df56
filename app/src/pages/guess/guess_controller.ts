/*
 * Runs the page of recommended works: holds the list, logs what is seen and tapped, opens a work
 * and puts it into a board. The page's cards call the handlers; appearances and taps both go
 * through saveEvent, which builds the log entry from the item's jump target and its strategy name.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import { ESEventModel } from '../../models/es_event_model';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { collect } from '../../widgets/boards';
import { GuessWorksItem } from './guess_works_item';

/** What the behaviour log calls the target of a jump; others aren't logged. */
const resourceWords: Record<number, string> = {
  201: 'work',
  202: 'work',
  204: 'video',
  206: 'img',
  405: 'article',
};

export class GuessController extends BaseController {
  readonly list = new RefreshNotifier({
    path: '/v1/aggregations_recommend',
    params: { page: 1 },
    item: GuessWorksItem,
    isWhole: true,
    isPicked: true,
  });
  private readonly exposedIds = new Set<number>();

  override onInit(): void {
    FirebaseEvent.add('PUSH_CNXH');
  }

  /** Counted once for as long as the page is open. */
  onListItemAppear = (item: GuessWorksItem): void => {
    // Goes by id and not by object, so a work that is read anew from the platform isn't counted
    // again.
    if (this.exposedIds.has(item.id)) return;
    this.exposedIds.add(item.id);
    saveEvent(item, 'exposure');
  };

  onListItemTap = (item: GuessWorksItem): void => {
    saveEvent(item, 'click');
    appJump(item.appJumpModel);
  };

  onCollectTap = (item: GuessWorksItem): void => {
    // The id is a number in the model, but is handed over as text.
    void collect(item, { source_id: String(item.id), source_type: 'work' });
  };
}

function saveEvent({ appJumpModel, strategyName }: GuessWorksItem, action: 'click' | 'exposure'): void {
  // A page_type of 204 gives 'video', for source_type and event_category alike; a type outside the
  // table falls back to the empty word.
  const word = resourceWords[appJumpModel.page_type] ?? '';
  shellServices.saveEventV1(
    new ESEventModel({
      page_type: '701',
      source_type: word,
      source_id: appJumpModel.page_id,
      event_category: word,
      event_action: action,
      event_name: strategyName,
    }),
  );
}
