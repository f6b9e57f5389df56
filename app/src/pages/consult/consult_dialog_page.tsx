/*
 * Frames the shared consultation form as a sheet with a close button, a button that clears the
 * form and one that saves and sends it. The dialog's controller owns the form, and the three parts
 * of the sheet reach it through that.
 */
import { BasePage, u } from '@atrio/toolkit';
import { CloseButton, WrapperAppBar } from '@atrio/widgets';
import { ConsultDialogController } from './consult_dialog_controller';
import css from './consult_dialog_page.module.css';
import { ConsultFormList } from './consult_form_list';
import { FormFoot } from './form_foot';

/** In a sheet: what a home owner tells the companies in a chat about the home. */
export const ConsultDialogPage = BasePage({
  name: 'ConsultDialogPage',
  binding: () => new ConsultDialogController(),
  backgroundColor: 'var(--ground)',
  // `clearFormData` is handed over bare, which works because it is an arrow function bound to its
  // form.
  appBar: (dialog) => (
    <WrapperAppBar
      leading={<CloseButton className={css.close} size={u(36)} color="var(--ink2)" />}
      title="我的裝修訊息"
      actions={
        <button type="button" className={css.clear} onClick={dialog.form.clearFormData}>
          清除
        </button>
      }
    />
  ),
  body: (dialog) => (
    <div className={css.form}>
      <ConsultFormList form={dialog.form} />
    </div>
  ),
  // The sheet closes from here only after the controller has saved the answers.
  bottomBar: (dialog) => <FormFoot text="保存並發送" onSubmit={dialog.onSubmitBtnTap} />,
});
