import { clock } from '@atrio/basics';
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import css from './toast.module.css';

type Toast = { id: number; text: string; look: 'centre' | 'plain' | 'info' };

const shown = observable.box<Toast | undefined>(undefined);
let lastId = 0;
let stopTimer = () => {};

function show(text: string, look: Toast['look'], milliseconds = 2000) {
  if (!text) return; // it would wipe one that says why
  stopTimer();
  shown.set({ id: ++lastId, text, look });
  stopTimer = clock.after(milliseconds, () => shown.set(undefined));
}

/** The smaller toast of pages that report to the side of their content. */
export const showToast = (text: string) => show(text, 'plain');

/** The toast for short results and failures. */
export const showCentreToast = (text: string) => show(text, 'centre');

/** A notice that wants more attention: longer, and with a sign. */
export const showInfoToast = (text: string) => show(text, 'info', 3000);

export const hideToast = () => shown.set(undefined);

/** Draws the newest toast above everything else; the page below stays usable. */
export const ToastView = observer(() => {
  const toast = shown.get();
  return (
    <output className={css.host} aria-live="polite">
      {toast && (
        <span key={toast.id} className={css[toast.look]}>
          {toast.look === 'info' && <i className={css.sign}>i</i>}
          {toast.text}
        </span>
      )}
    </output>
  );
});
