import { r, useLayer } from '@atrio/toolkit';
import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react';
import css from './bottom_sheet.module.css';
import { followFinger } from './follow_finger';

type BottomSheetProps = {
  /** Share of the screen's height. Without it the sheet is as high as its content. */
  height?: number;
  /** Of the upper corners, in design units. */
  radius?: number;
  backgroundColor?: string;
  children: ReactNode;
};

/**
 * The body of every sheet. Unless a tap beside it is ignored, too, it can be pulled down, and closes when it is
 * pulled far or fast enough.
 */
export function BottomSheet({ height, radius = 10, backgroundColor, children }: BottomSheetProps) {
  const layer = useLayer();
  const sheet = useRef<HTMLDivElement>(null);
  const hasHeight = height !== undefined;
  useEffect(() => {
    if (layer?.isDismissible === false) return;
    const rules = hasHeight
      ? { closingShare: 0.1, isPulledByLists: true }
      : { closingShare: 0.5, isPulledByLists: false };
    return followFinger(sheet.current!, () => layer?.close(), rules);
  }, [layer, hasHeight]);

  const style: CSSProperties = { borderRadius: `${r(radius)} ${r(radius)} 0 0`, backgroundColor };
  if (hasHeight) style.height = `${height * 100}%`;
  return (
    <div ref={sheet} className={css.sheet} style={style}>
      {children}
    </div>
  );
}
