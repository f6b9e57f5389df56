/*
 * Feeds the page of one aggregation: the list loads by the id from the page's arguments, and what
 * it loads also brings the title.
 */
import { strict } from '@atrio/network';
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { AggregationItemModel } from './aggregation_item_model';

export class AggregationController extends BaseController<'AggregationPage'> {
  /** Comes with the list. */
  @observable accessor title = '';

  readonly list = new RefreshNotifier({
    path: 'v1/aggregations/:aggregation',
    params: { aggregation: this.args.aggregationId },
    item: AggregationItemModel,
    didLoad: ({ title }) => {
      this.title = strict.text(title);
    },
  });

  /**
   * The jump gets only `appJumpModel`, so the name of the selection has to be put there first.
   */
  onItemTap = ({ appJumpModel, strategyName }: AggregationItemModel): void => {
    appJumpModel.strategy_name = strategyName;
    appJump(appJumpModel);
  };

  onCompanyTap = ({ company }: AggregationItemModel): void => appJump(company.appJumpModel);
}
