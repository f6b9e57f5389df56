/*
 * Puts the two questions about changed terms to a member and turns the buttons into answers for
 * `UserTerms`. Both go through `ask`, which shows a dialog, waits until it is closed and returns
 * the value it was closed with. The dialogs close themselves through `useLayer`, except when the
 * member leaves: then the sign-out does it from `ask`.
 */
import { type Layer, ToastManager, useLayer } from '@atrio/toolkit';
import { CustomAlertDialog, LumoButton, showDialog } from '@atrio/widgets';
import { type ReactNode, useState } from 'react';
import { logOut } from '../../account/log_out';
import { NoticeLink, TermsRow } from '../../actions/terms_row';
import { jsonClient, send } from '../../network';
import { onSignOut } from '../../user';
import css from './user_terms_dialogs.module.css';

export const askToAgree = () => ask(<UserServiceUpdateDialog />);

/** For who doesn't want to. */
export const askToReconsider = () => ask(<UserServiceConfirmDialog />);

/** True when the question is settled, for which a sign-out will do; false for the other dialog; else ask again. */
async function ask(question: ReactNode): Promise<boolean | undefined> {
  const dialog: Layer<boolean> = showDialog(question, { isDismissible: false });
  // Answers no whenever it is asked, so that the question isn't put aside without a choice.
  dialog.guards.push(() => false);
  // Without this the dialog would outlive its member. Closing with true also ends the loop in
  // `UserTerms`, so no second question follows.
  const forget = onSignOut(() => dialog.close(true));
  const answer = await dialog.closed;
  // Each question registers its own listener, so it is removed once its dialog is gone.
  forget();
  return answer;
}

function UserServiceUpdateDialog() {
  const layer = useLayer();
  const [isAgreed, setIsAgreed] = useState(false);
  const agree = async () => {
    if (!isAgreed) return ToastManager.show('請仔細閱讀且同意相關服務條款');
    const call = { params: { is_agree: '1' }, options: { isRepeatable: true } };
    // Closes only after the consent has been sent. If that fails, the dialog stays with its tick,
    // and the member can press again.
    if (await send(() => jsonClient.post('api/user/popboxs', call))) layer?.close(true);
  };
  return (
    <div className={css.card}>
      <h2>會員約定條款修訂通知</h2>
      <p>
        親愛的會員，您好：{'\n'}
        {'    '}茲變更部分Atrio網路平臺約定條款， 為保障您的權益，請詳細閱讀約定條款 所有內容。
      </p>
      <TermsRow label="我已仔細閱讀並明瞭" isAgreed={isAgreed} onSelected={setIsAgreed}>
        <NoticeLink notice="terms">【服務條款】</NoticeLink>
        <NoticeLink notice="disclaimer">【免責聲明】</NoticeLink>
        <NoticeLink notice="privacy">【隱私權聲明】</NoticeLink>
        更新內容及其意義，茲同意該條款規定並願遵守網站現金、嗣後的各種規則。詳情請參見
        <NoticeLink notice="site">【網站條款】</NoticeLink>
        調整公告。
      </TermsRow>
      <LumoButton className={css.agree} text="同意" enable={isAgreed} onPressed={agree} />
      <button type="button" className={css.cancel} onClick={() => layer?.close(false)}>
        取消
      </button>
    </div>
  );
}

/**
 * Choosing again closes with false. As that isn't a yes, the loop in `UserTerms` goes round and
 * shows the first dialog anew: 取消, then 確定重選, then the terms once more.
 */
function UserServiceConfirmDialog() {
  const layer = useLayer();
  return (
    <CustomAlertDialog
      insetPadding="24px 48px"
      title={<span className="ink fw6">確認條款</span>}
      content={<span className="ink3">很遺憾，只有您同意服務條款後，我們才能為您提供服務。</span>}
      cancelText="堅決離去"
      cancelColor="var(--ink)"
      cancelCallback={() => void logOut()} // which closes this, once it has worked
      confirmText="確定重選"
      confirmCallback={() => layer?.close(false)}
    />
  );
}
