import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { useState } from 'react';
import css from './chat_guide_mask.module.css';

type MaskProps = { isDesigner: boolean; onDone: () => void };

/** Points out, one after the other, where one learns of the peer and what else can be sent. */
export function ChatGuideMask({ isDesigner, onDone }: MaskProps) {
  const [step, setStep] = useState(0);
  return (
    <div className={css.mask} role="dialog" aria-label="使用提示">
      {step === 0 ? (
        <>
          <div className={css.peer}>
            {isDesigner ? (
              <WrapperImage name="chat/chat_nav_user_info" size={u(48)} />
            ) : (
              <span className={css.company}>公司</span>
            )}
          </div>
          <WrapperImage
            name={isDesigner ? 'mask/mask_chat_company' : 'mask/mask_chat_info'}
            fit="contain"
            className={css.peerWords}
          />
        </>
      ) : (
        <>
          <WrapperImage name="mask/mask_chat_extend" fit="contain" className={css.extendWords} />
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
}
