import type { RequestFailure } from '@atrio/network';
import { BaseController, loadManager, RecordLoader, ToastManager } from '@atrio/toolkit';
import { appJump } from '../../actions/app_jump_manager';
import { showProtocolDialog } from '../../actions/protocol_dialog';
import { jsonClient, optionV2, tellFailure } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CompanyCardBean } from './company_card_bean';
import { ConsultFormController } from './consult_form_controller';

export class ConsultController extends BaseController<'ConsultPage'> {
  readonly form = new ConsultFormController('ConsultPage');
  private readonly fromType = this.args.fromType;
  private readonly subType = this.args.subType;
  private readonly designId = this.args.designId;
  private readonly worksId = this.args.worksId;

  override readonly waitsFor = new RecordLoader(
    async (bind) =>
      new CompanyCardBean(
        await jsonClient.get('api/companies/:companyID/card', {
          params: { companyID: this.designId },
          bind,
        }),
      ),
  );

  override onInit(): void {
    void this.form.loadOptionData();
    void this.form.restoreFormData();
  }

  get card(): CompanyCardBean | undefined {
    return this.waitsFor.record;
  }

  onCompanyCardTap = (): void => appJump(this.card?.openAppParams);

  onSubmitBtnTap = async (): Promise<void> => {
    if (this.form.checkSubmitData() && (await showProtocolDialog())) await this.submitConsultData();
  };

  /** Sent once: a second try by itself could be a second consultation. */
  private async submitConsultData(): Promise<void> {
    const { fromType, subType, designId, worksId } = this;
    const params = {
      type: fromType,
      sub_type: subType,
      source_type: fromType,
      design_id: designId,
      ...(worksId && { work_id: worksId }),
      ...this.form.submitConsultData,
    };
    try {
      await loadManager.cover(() => jsonClient.post('hyperf/clues/consult', { params, options: optionV2 }));
    } catch (failure) {
      const { kind } = failure as RequestFailure;
      if (kind === 'status' || kind === 'cancelled') return tellFailure(failure, '發送失敗');
      return ToastManager.show('網絡請求失敗，請檢查網路鏈接後重試');
    }
    if (fromType === 'work') FirebaseEventV2.worksDetailEffect(`預約諮詢_${designId}`);
    if (fromType === 'company') FirebaseEventV2.companyDetailEffect(`預約諮詢_${designId}`);
    void this.form.saveFormData();
    // In this page's place: whoever goes back has no use for the form.
    void this.push('ConsultResultPage', {}, { isReplace: true });
  }
}
