import { toList } from '@atrio/network';
import { BaseStatusController } from '@atrio/toolkit';
import { observableRef } from 'mobx';
import { DynamicContentModel } from '../../models/dynamic_content_model';
import { formClient, showErrorToast } from '../../network';

export class DynamicDetailController extends BaseStatusController {
  /** The latest first. */
  @observableRef accessor progressList: readonly DynamicContentModel[] = [];

  override onInit(): void {
    void this.loadCompanyConstructionList();
  }

  override onRetry(): void {
    this.toLoading();
    void this.loadCompanyConstructionList();
  }

  private async loadCompanyConstructionList(): Promise<void> {
    await formClient.get('v1/construction_progresses_list', {
      params: {
        company_id: this.getArgument('companyID') ?? '',
        construction_case_id: this.getArgument('constructionCaseId') ?? '',
      },
      bind: this.scope.signal,
      callBack: ({ data }) => {
        this.progressList = toList(data).map((post) => new DynamicContentModel(post));
        this.toContent();
      },
      errorCallBack: (failure) => {
        showErrorToast(failure);
        this.toError();
      },
    });
  }
}
