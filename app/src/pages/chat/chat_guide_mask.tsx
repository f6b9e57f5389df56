/*
 * Lays a dark mask over the chat and shows two hints in turn, with pictures and words chosen by
 * the user's role. The caller awaits the returned promise, which gives true after the button on
 * the second hint.
 */
import { type Layer, u } from '@atrio/toolkit';
import { showDialog, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { userInfoManager } from '../../user';
import css from './chat_guide_mask.module.css';

/** Points out, one after the other, where one learns of the peer and what else can be sent; true once both are read. */
export function showGuideMask(): Promise<boolean | undefined> {
  // onDone refers to mask before it is assigned. That works because it runs only on a later tap.
  const mask: Layer<boolean> = showDialog(<ChatGuideMask onDone={() => mask.close(true)} />, {
    transition: 'fade',
    isDismissible: false,
    barrierColor: 'rgb(0 0 0 / 65%)',
    title: '使用提示',
  });
  // Refuses attempts to leave, such as going back, so the hints can't be skipped. The button ends
  // the mask through close(true) instead.
  mask.guards.push(() => false);
  return mask.closed;
}

const ChatGuideMask = observer(({ onDone }: { onDone: () => void }) => {
  const isDesigner = userInfoManager.role === 'Designer';
  // Step 0 points at the peer's details, step 1 at the panel for sending. The same button first
  // sets step to 1 and then calls onDone.
  const [step, setStep] = useState(0);
  return (
    <div className={css.mask} aria-live="polite">
      {step === 0 ? (
        <>
          <div className={css.peer}>
            {isDesigner ? (
              <WrapperImage name="chat/chat_user_info" size={u(48)} />
            ) : (
              <span className={css.company}>公司</span>
            )}
          </div>
          <WrapperImage
            name={isDesigner ? 'mask/mask_chat_company' : 'mask/mask_chat_info'}
            alt={isDesigner ? '客戶的資料，點這裡看' : '公司資料、作品，都在這裡'}
            fit="contain"
            className={css.peerWords}
          />
        </>
      ) : (
        <>
          <WrapperImage
            name={isDesigner ? 'mask/mask_chat_works' : 'mask/mask_chat_extend'}
            alt={isDesigner ? '我的作品，從這裡傳' : '收藏和裝修訊息，從這裡傳'}
            fit="contain"
            className={css.extendWords}
          />
          <div className={css.extend}>
            <WrapperImage name="chat/chat_input_extend" size={u(56)} />
          </div>
        </>
      )}
      <button type="button" className={css.done} onClick={step ? onDone : () => setStep(1)}>
        我知道了
      </button>
    </div>
  );
});
