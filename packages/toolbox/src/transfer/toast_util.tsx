/*
 * Keeps a queue of texts shared by the whole module and shows them through `RoomToast` one at a
 * time. `showToast` only starts the chain when nothing is shown; from then on a timer calls
 * `showNext` until the queue is empty.
 */
import { clock } from '@atrio/basics';
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import css from './toast_util.module.css';

/** How long one is shown, its fading included. */
const duration = 2350;

const shown = observable.box<{ id: number; text: string } | undefined>(undefined, { deep: false });
const waiting: string[] = [];
let lastId = 0;

/** The transfer room's toast; several are shown one after another. */
export function showToast(text: string): void {
  waiting.push(text);
  if (!shown.get()) showNext();
}

function showNext() {
  const text = waiting.shift();
  // Two texts at once are shown at 0 and 2350 ms, and the box is emptied at 4700. The new id gives
  // even a repeated text a fresh element.
  shown.set(text === undefined ? undefined : { id: ++lastId, text });
  if (text !== undefined) clock.after(duration, showNext);
}

export const RoomToast = observer(() => {
  const toast = shown.get();
  return (
    <output className={css.host} aria-live="polite">
      {toast && (
        <span key={toast.id} className={css.toast}>
          {toast.text}
        </span>
      )}
    </output>
  );
});
