import { clock } from '@atrio/basics';
import { showToast, swallowTaps, u, useCover } from '@atrio/toolkit';
import { CloseButton, WrapperImage } from '@atrio/widgets';
import { useRef, useState } from 'react';
import type { ItemWorkModel } from '../../models/item_work_model';
import { jsonClient, quietly } from '../../network';
import css from './not_interest_layer.module.css';

const reasons = ['不感興趣', '風格看夠了', '這公司不喜歡', '虛假信息'];

/** How long the layer grows and shrinks, as in its style sheet. */
const duration = 260;

let asked: ItemWorkModel | undefined;

/** Opens the layer on the card of this work. Only one card asks at a time. */
export function askWhyNot(model: ItemWorkModel): void {
  if (asked) asked.showNotInterest = false;
  asked = model;
  model.showNotInterest = true;
}

async function tell({ id, type }: ItemWorkModel, choice: string): Promise<void> {
  const params = { type: 'del', id, source_type: type, choice };
  if (await quietly(jsonClient.post('v1/user_feedbacks', { params }))) showToast('反饋成功，將減少此類推薦');
}

type NotInterestLayerProps = {
  model: ItemWorkModel;
  onNotInterest?: (model: ItemWorkModel) => void;
};

/** Covers a card and asks why its work doesn't interest. */
export function NotInterestLayer({ model, onNotInterest }: NotInterestLayerProps) {
  const [isClosing, setClosing] = useState(false);

  // By the clock and the model: the card itself may be scrolled away before the layer has closed.
  const close = (done?: (model: ItemWorkModel) => void) => {
    setClosing(true);
    swallowTaps();
    clock.after(duration, () => {
      model.showNotInterest = false;
      swallowTaps();
      done?.(model);
    });
  };
  const layer = useRef<HTMLDivElement>(null);
  useCover(layer, { shows: isClosing ? undefined : model, close });

  const choose = (choice: string) => {
    void tell(model, choice);
    close(onNotInterest);
  };

  return (
    <div ref={layer} className={css.layer} data-closing={isClosing} tabIndex={-1}>
      <ul className={css.reasons}>
        {reasons.map((reason, index) => (
          <li key={reason}>
            <button type="button" onClick={() => choose(reason)}>
              <WrapperImage name={`home/item_not_interest_${index + 1}`} size={u(36)} />
              {reason}
            </button>
          </li>
        ))}
      </ul>
      <CloseButton className={css.close} size={u(32)} color="#fff" onTap={() => close()} />
    </div>
  );
}
