import { clipboard } from '@atrio/plugins';
import { toPixels } from '@atrio/toolkit';
import { showDialog, useLongPress } from '@atrio/widgets';
import type { ReactNode } from 'react';
import { FirebaseEvent } from '../../statistics/firebase_event';
import css from './copy_selection.module.css';

type CopySelectionProps = {
  /** What is copied. */
  text: string;
  /** What is held down: the text itself, in one line, where nothing else is given. */
  children?: ReactNode;
};

/** Holding the text down offers to copy it, in a bubble above it. */
export function CopySelection({
  text,
  children = <span className="line1">{text}</span>,
}: CopySelectionProps) {
  const showCopyAction = (element: HTMLElement) => {
    const frame = document.getElementById('app')!.getBoundingClientRect();
    const { left, top, height } = element.getBoundingClientRect();
    const place = { left: left - frame.left, top: top - frame.top - height - toPixels(55) };
    const copy = async () => {
      FirebaseEvent.add('FZ_GSM', { parameters: { copy_text: text } });
      await clipboard.write(text);
      bubble.close();
    };
    const bubble = showDialog(
      <button type="button" className={css.bubble} style={place} onClick={copy}>
        拷貝
      </button>,
      { transition: 'none', barrierColor: 'transparent' },
    );
  };
  return (
    <span className={css.text} {...useLongPress(showCopyAction)}>
      {children}
    </span>
  );
}
