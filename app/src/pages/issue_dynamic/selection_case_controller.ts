import { BaseController } from '@atrio/ostra_mvc';
import { RefreshNotifier } from '@atrio/widgets';
import { DynamicCaseModel } from '../../models/dynamic_content_model';

/** Closes with the chosen case. */
export class SelectionCaseController extends BaseController {
  readonly cases = new RefreshNotifier({
    requestUrl: '/v1/construction_cases',
    isWhole: true,
    item: DynamicCaseModel,
  });

  override initLoad(): void {
    void this.cases.refresh();
  }

  onSelectCaseTap = (site: DynamicCaseModel): void => this.pop(undefined, site);

  /** A new case is chosen at once. */
  onAddNewCaseTap = async (): Promise<void> => {
    const site = await this.push('AddConstructionsPage');
    if (site) this.pop(undefined, site);
  };
}
