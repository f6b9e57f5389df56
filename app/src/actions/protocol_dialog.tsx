/*
 * Shows one of two sheets that ask for consent and turns the way it was closed into a yes or no.
 * The buttons close the sheet's own layer with a boolean, which `show` waits for and passes to the
 * caller.
 */
import { useLayer } from '@atrio/toolkit';
import { showSheet } from '@atrio/widgets';
import type { ReactNode } from 'react';
import css from './protocol_dialog.module.css';
import { NoticeLink } from './terms_row';

/** Asks for the agreement that every consultation needs; answers whether it was given. */
export const showProtocolDialog = () => show(<ProtocolDialog />);

/** The same where there is a box to tick, which was forgotten. */
export const showAgreeProtocolDialog = () => show(<AgreeProtocolDialog />);

/**
 * Compares with true because a sheet that closes without a value must count as a refusal, not as
 * consent.
 */
const show = async (dialog: ReactNode): Promise<boolean> =>
  (await showSheet<boolean>(dialog, { radius: 16 }).closed) === true;

/**
 * Gets its layer from useLayer, so it has to be rendered inside a sheet; without a layer the
 * buttons do nothing.
 */
function ProtocolDialog() {
  const layer = useLayer();
  return (
    <div className={css.sheet}>
      <h2>用戶須知</h2>
      <p>為保障您的權益，請詳細閱讀約定條款所有內容。</p>
      <p>
        如果您已閱讀並同意
        <NoticeLink notice="terms">《服務條款》</NoticeLink>
        <NoticeLink notice="disclaimer">《免責聲明》</NoticeLink>
        <NoticeLink notice="privacy">《隱私權聲明》</NoticeLink>
        <NoticeLink notice="service">《服務說明》</NoticeLink>
        ，請點擊同意
      </p>
      <footer>
        <button type="button" onClick={() => layer?.close(false)}>
          不同意
        </button>
        <button type="button" onClick={() => layer?.close(true)}>
          同意
        </button>
      </footer>
    </div>
  );
}

/**
 * Has no button to refuse with: whatever closes the sheet other than the button gives no true, and
 * the caller gets false.
 */
function AgreeProtocolDialog() {
  const layer = useLayer();
  return (
    <div className={`${css.sheet} ${css.agree}`}>
      <h2>勾選並同意</h2>
      <p>
        我已仔細閱讀並同意 <NoticeLink notice="terms">服務條款</NoticeLink>、
        <NoticeLink notice="disclaimer">免責聲明</NoticeLink>、
        <NoticeLink notice="privacy">隱私權聲明</NoticeLink> 等所載內容及其意義
      </p>
      <footer>
        <button type="button" onClick={() => layer?.close(true)}>
          同意授權
        </button>
      </footer>
    </div>
  );
}
