import { BaseController, ToastManager } from '@atrio/toolkit';
import { saveDecoration } from '../../models/decoration_data';
import { send } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { ConsultFormController } from './consult_form_controller';

export class ConsultDialogController extends BaseController<'ConsultDialogPage'> {
  /** The profile to change; without one a new one is written. */
  private readonly decorationItem = this.args.decorationItem;
  readonly form = new ConsultFormController(
    ['ConsultDialogPage', this.decorationItem?.id].join(' '),
    this.decorationItem,
  );

  override onInit(): void {
    this.form.loadOptionData();
    if (!this.decorationItem) this.form.restoreFormData();
  }

  /** Only its own button closes the sheet: nothing that was typed goes by accident. */
  override onBackPress(): boolean {
    return false;
  }

  /** Closes with what was saved. */
  onSubmitBtnTap = async (): Promise<void> => {
    const isFilled = this.form.isWhole && !this.decorationItem;
    if (!isFilled && !(await this.form.draft.waitUntilFilled())) return;
    if (!this.form.checkSubmitData()) return;
    const params = this.form.submitDecorationData;
    if (!(await send(() => saveDecoration(params, this.decorationItem?.id), { failed: '發送失敗' }))) {
      return FirebaseEvent.add('SZ_ZXANDJ_SCSB');
    }
    this.form.draft.end();
    ToastManager.show('發送成功');
    FirebaseEvent.add('SZ_ZXANDJ_SCCG');
    this.pop(params);
  };
}
