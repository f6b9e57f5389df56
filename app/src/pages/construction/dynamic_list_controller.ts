/*
 * Holds the paged news of a single company and opens the details of a site when its post is
 * tapped, after counting the tap.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { DynamicContentModel } from '../../models/dynamic_content_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';

export class DynamicListController extends BaseController<'DynamicListPage'> {
  /**
   * Has to stand before `list`, whose parameters read it while the fields are being set up.
   */
  private readonly companyID = this.args.companyID;
  readonly list = new RefreshNotifier({
    path: 'v1/construction_progresses_list_paginate',
    params: { company_id: this.companyID },
    item: DynamicContentModel,
    pageSize: 10,
    growsAtTop: true,
  });

  onItemTap = ({ constructionCase: { id } }: DynamicContentModel): void => {
    FirebaseEventV2.companyDetailDynamicListElement(`內容卡片點擊_動態_${id}`);
    void this.push('DynamicDetailPage', { companyID: this.companyID, constructionCaseId: id });
  };
}
