import { clamp } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { screenHeight } from '@atrio/toolkit';
import { type ReactNode, useRef, useState } from 'react';
import css from './floating_widget.module.css';
import { RoundButton } from './round_button';
import { storedNumber, storeNumber } from './stored_values';
import { TitledContent } from './titled_content';
import { useDrag } from './use_drag';

type FloatingWidgetProps = {
  /** Buttons at the right end of the strip. */
  actions?: ReactNode;
  /** Height of the content, in pixels, while the window leaves room for the app. */
  bodyHeight: number;
  children: ReactNode;
};

const stripHeight = 36;
/** Between the content and the lower edge of the screen, as long as nobody has moved the window. */
const roomBelow = 108;

/** A window that leaves a part of the app in view. It is moved by its strip, and remembers its place and size. */
export function FloatingWidget({ actions, bodyHeight, children }: FloatingWidgetProps) {
  const frame = useRef<HTMLElement>(null);
  const [panelTop, setPanelTop] = useState(
    () => storedNumber('_FloatingWidgetState_floating_widget_dy') ?? screenHeight() - bodyHeight - roomBelow,
  );
  const [isFullscreen, setFullscreen] = useState(() =>
    SpManager.getBool('_FloatingWidgetState_floating_widget_fullscreen'),
  );
  const height = bodyHeight + stripHeight;

  const drag = useDrag({
    onMove: ({ y }) => {
      const room = frame.current!.clientHeight - height;
      setPanelTop((top) => clamp(top + y, 0, Math.max(0, room)));
    },
    onEnd: () => storeNumber('_FloatingWidgetState_floating_widget_dy', panelTop),
  });

  const toggleSize = () => {
    SpManager.setBool('_FloatingWidgetState_floating_widget_fullscreen', !isFullscreen);
    setFullscreen(!isFullscreen);
  };

  // On a screen that has become smaller, or under the keyboard, the strip stays in reach.
  const top = `clamp(0px, ${panelTop}px, 100% - ${height}px)`;
  return (
    <section ref={frame} className={css.frame}>
      <div className={css.window} style={isFullscreen ? { height: '100%' } : { top, height }}>
        <TitledContent
          strip={drag}
          discs={
            <RoundButton
              label={isFullscreen ? '缩小' : '全屏'}
              color={isFullscreen ? '#e6c029' : '#53c22b'}
              onTap={toggleSize}
            />
          }
          actions={actions}
        >
          {children}
        </TitledContent>
      </div>
    </section>
  );
}
