import { fromType, type ResourceType } from '../models/resource_type';
import { optionV2 } from '../network';
import { type ActionResult, postAction } from './post_action';
import { shellServices } from './shell_services';
import { TapGuard } from './tap_guard';

class PraiseManager {
  private readonly guard = new TapGuard();

  /** Likes something, or takes the like back when `isPraised`. Nothing is answered for a tap that comes too soon. */
  async praise(
    type: ResourceType,
    sourceId: string,
    isPraised: boolean,
    strategyName = '',
  ): Promise<ActionResult | undefined> {
    if (!this.guard.accepts()) return undefined;
    const params = {
      action_type: isPraised ? '0' : '1',
      source_type: fromType(type),
      source_id: sourceId,
      strategy_name: strategyName || shellServices.sourceFromZhCN(),
    };
    return postAction('api/favors', params, optionV2);
  }
}

export const praiseManager = new PraiseManager();
