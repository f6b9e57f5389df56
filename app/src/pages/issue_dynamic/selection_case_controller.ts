import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { DynamicCaseModel } from '../../models/dynamic_content_model';

/** Closes with the chosen case. */
export class SelectionCaseController extends BaseController {
  readonly cases = new RefreshNotifier({
    path: '/v1/construction_cases',
    isWhole: true,
    item: DynamicCaseModel,
  });

  onSelectCaseTap = (site: DynamicCaseModel): void => this.pop(site);

  /** A new case is chosen at once. */
  onAddNewCaseTap = async (): Promise<void> => {
    const site = await this.push('AddConstructionsPage');
    if (site) this.pop(site);
  };
}
