/*
 * Sends a home owner's consultation to one company, whose card is loaded for the page to show. The
 * form controller fills in and checks the answers. This controller adds where the question came
 * from, has the terms agreed to and sends it. A success is counted, the answers are kept for the
 * next time, and the result page takes over. After a failure the user is told and the form stays
 * as it is.
 */
import { type JsonMap, type RequestFailure, toList, toMap } from '@atrio/network';
import { BaseController, loadManager, RecordLoader, ToastManager } from '@atrio/toolkit';
import { appJump } from '../../actions/app_jump_manager';
import { showProtocolDialog } from '../../actions/protocol_dialog';
import { formClient, isRecent, jsonClient, optionV2, sendOnce, tellFailure } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CompanyCardBean } from './company_card_bean';
import { ConsultFormController } from './consult_form_controller';

export class ConsultController extends BaseController<'ConsultPage'> {
  readonly form = new ConsultFormController('ConsultPage');
  private readonly fromType = this.args.fromType;
  private readonly subType = this.args.subType;
  private readonly designId = this.args.designId;
  private readonly worksId = this.args.worksId;

  /**
   * The card belongs to the company with the id `designId`, the same one that is sent with the
   * question.
   */
  override readonly waitsFor = new RecordLoader(
    async (bind) =>
      new CompanyCardBean(
        await jsonClient.get('api/companies/:companyID/card', {
          params: { companyID: this.designId },
          bind,
        }),
      ),
  );

  /**
   * Both run on their own and fill the form when they arrive, so typing needn't wait for them.
   */
  override onInit(): void {
    this.form.loadOptionData();
    this.form.restoreFormData();
  }

  /**
   * Undefined until the card has loaded.
   */
  get card(): CompanyCardBean | undefined {
    return this.waitsFor.record;
  }

  onCompanyCardTap = (): void => appJump(this.card?.openAppParams);

  /**
   * A form with gaps first waits for answers that are still on their way. If that wait is called
   * off, the tap ends here without showing errors. The terms come up only after the check has
   * passed.
   */
  onSubmitBtnTap = async (): Promise<void> => {
    if (!this.form.isWhole && !(await this.form.draft.waitUntilFilled())) return;
    if (this.form.checkSubmitData() && (await showProtocolDialog())) await this.submitConsultData();
  };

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
    const path = 'hyperf/clues/consult';
    const post = () => jsonClient.post(path, { params, options: optionV2 });
    try {
      // Path and parameters together identify the question, and `findQuestion` lets `sendOnce`
      // find out whether it has already arrived, so that a lost answer doesn't lead to a second
      // one.
      await loadManager.cover(() => sendOnce([path, params], post, () => this.findQuestion()));
    } catch (failure) {
      const { kind } = failure as RequestFailure;
      // In these two cases `tellFailure` chooses the words. Anything else is taken for a broken
      // connection.
      if (kind === 'status' || kind === 'cancelled') return tellFailure(failure, '發送失敗');
      return ToastManager.show('網絡請求失敗，請檢查網路鏈接後重試');
    }
    if (fromType === 'work') FirebaseEventV2.worksDetailEffect(`預約諮詢_${designId}`);
    if (fromType === 'company') FirebaseEventV2.companyDetailEffect(`預約諮詢_${designId}`);
    // Not awaited, but the draft is ended and the answers are read before the page changes. Just
    // the writing goes on after that.
    void this.form.saveFormData();
    // In this page's place: whoever goes back has no use for the form.
    void this.push('ConsultResultPage', {}, { isReplace: true });
  }

  /** What was asked of this company in the same words just now is the same question. */
  private async findQuestion(): Promise<JsonMap | undefined> {
    // The list holds texts for display, so the answers are brought into the same form: a size of
    // 30 is compared as "30坪" and a budget of 200 as "200萬".
    const { size, budget, phone, remark } = this.form.answers;
    const { data } = await formClient.get('hyperf/clues/messages/list', { params: { page: 1 } });
    return toList(data)
      .map(toMap)
      .find((question) => {
        // Company, phone, size, budget and remark must all agree, and the question must be recent.
        // An older one in the same words doesn't count.
        const { name, number, real_size, content, created_at } = question;
        const said = [name, number, real_size, question.budget, content];
        const asked = [this.card?.name, phone, `${size}坪`, `${budget}萬`, remark.trim()];
        return isRecent(created_at) && said.join('\n') === asked.join('\n');
      });
  }
}
