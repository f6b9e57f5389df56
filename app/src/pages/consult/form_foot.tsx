import { hideKeyboard, keyboard, swallowTaps } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import css from './form_foot.module.css';

/** The button that sends the form; while the keyboard is open, one that puts it away. */
export const FormFoot = observer(({ text, onSubmit }: { text: string; onSubmit: () => void }) =>
  keyboard.isOpen ? (
    <div className={css.done}>
      <button type="button" onClick={putKeyboardAway}>
        完成
      </button>
    </div>
  ) : (
    <div className={css.foot}>
      <button type="button" className={css.submit} onClick={onSubmit}>
        {text}
      </button>
    </div>
  ),
);

/** The other button comes up under the finger. */
function putKeyboardAway() {
  hideKeyboard();
  swallowTaps();
}
