import { fromType, type ResourceType } from '../models/resource_type';
import { type ActionResult, postAction } from './post_action';
import { TapGuard } from './tap_guard';

/** Hides and reports what a user doesn't want to see. Nothing is answered for a tap that comes too soon. */
class ReportManager {
  private readonly guard = new TapGuard();

  /** The user sees this comment, video or article no more. */
  reportComment(type: ResourceType, sourceId: string): Promise<ActionResult | undefined> {
    return this.send('api/shields', { source_type: fromType(type), source_id: sourceId });
  }

  reportResource(type: ResourceType, sourceId: string): Promise<ActionResult | undefined> {
    return this.send('api/reports', { source_type: fromType(type), source_id: sourceId, reason: '' });
  }

  private async send(path: string, params: Record<string, string>) {
    return this.guard.accepts() ? postAction(path, params) : undefined;
  }
}

export const reportManager = new ReportManager();
