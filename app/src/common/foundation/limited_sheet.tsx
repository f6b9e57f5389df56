/*
 * Puts what the caller renders into a bottom sheet of a fixed share of the height, and lets the
 * finger pull it down. A pull that is long enough closes the layer around the sheet.
 */
import { type Layer, layers, r, useLayer } from '@atrio/toolkit';
import { type ReactNode, useEffect, useRef } from 'react';
import { followFinger } from './follow_finger';
import css from './limited_sheet.module.css';

/** Opens a sheet that takes a share of the screen's height and can be pulled down. */
export const showBottomDialogLimitHeight = <Result,>(
  height: number,
  render: () => ReactNode,
  { radius = 10 } = {},
): Layer<Result> =>
  layers.show<Result>(
    () => (
      <LimitedSheet height={height} radius={radius}>
        {render()}
      </LimitedSheet>
    ),
    { kind: 'sheet', transition: 'bottom' },
  );

interface LimitedSheetProps {
  /**
   * A share, not pixels: 0.6 becomes 60%.
   */
  height: number;
  radius: number;
  children: ReactNode;
}

function LimitedSheet({ height, radius, children }: LimitedSheetProps) {
  const layer = useLayer();
  const sheet = useRef<HTMLDivElement>(null);
  // The effect runs once the element exists, hence the `!`. The returned function takes the touch
  // listeners off again when the sheet goes.
  useEffect(() => followFinger(sheet.current!, () => layer?.close()), [layer]);
  return (
    <div
      ref={sheet}
      className={css.sheet}
      style={{ height: `${height * 100}%`, borderRadius: `${r(radius)} ${r(radius)} 0 0` }}
    >
      {children}
    </div>
  );
}
