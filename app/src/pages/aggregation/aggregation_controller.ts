import { BaseListController } from '@atrio/ostra_mvc';
import { observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { AggregationItemBean, type AggregationItemModel } from './aggregation_bean';

export class AggregationController extends BaseListController<AggregationItemModel, AggregationItemBean> {
  readonly loadApi = 'v1/aggregations/:aggregation';
  readonly data = AggregationItemBean;
  /** Comes with the list. */
  @observable accessor title = '';

  override initRouteArguments(): void {
    this.addParams({ aggregation: this.getArgument('aggregationId') ?? '' });
  }

  override loadSuccess({ title }: AggregationItemBean): void {
    this.title = title;
  }

  onAggregationItemTap = ({ appJumpModel, strategyName }: AggregationItemModel): void => {
    appJumpModel.strategy_name = strategyName;
    appJump(appJumpModel);
  };

  onAggregationCompanyTap = ({ company }: AggregationItemModel): void => {
    appJump(company.appJumpModel);
  };
}
