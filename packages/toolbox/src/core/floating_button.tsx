import { SpManager } from '@atrio/cache';
import { screenHeight, screenWidth } from '@atrio/toolkit';
import { IconTool } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { contentController } from './content_controller';
import { dropDot, readDotPosition } from './dot_position';
import css from './floating_button.module.css';
import { useDrag } from './use_drag';

const screen = () => ({ width: screenWidth(), height: screenHeight() });

/** Opens the menu, or hides and shows the open tool, whose icon it then has. */
export const FloatingButton = observer(() => {
  const [dot, setDot] = useState(() => readDotPosition(SpManager.getString('FloatingDotPos'), screen()));
  const drag = useDrag({
    onMove: ({ x, y }) => setDot((from) => ({ x: from.x + x, y: from.y + y })),
    onEnd: () => {
      const place = dropDot(dot, screen());
      SpManager.setString('FloatingDotPos', `${place.x},${place.y}`);
      setDot(place);
    },
  });
  const Icon = contentController.selectedPlugin?.icon ?? IconTool;
  return (
    <button
      type="button"
      title="Open kit panel"
      className={css.button}
      // On a screen that has become smaller, or under the keyboard, it stays in reach.
      style={{ left: `min(${dot.x}px, 100% - 55px)`, top: `min(${dot.y}px, 100% - 55px)` }}
      onClick={contentController.onTap}
      {...drag}
    >
      <Icon size={32} />
    </button>
  );
});
