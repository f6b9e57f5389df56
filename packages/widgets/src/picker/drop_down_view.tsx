import { swallowTaps, useCover } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import type { DropDownController } from './drop_down_controller';
import css from './drop_down_view.module.css';

type DropDownViewProps = {
  controller: DropDownController;
  /** How far below the top of its place the menus begin: a CSS length. */
  top: string;
  /** What each menu holds, in the order of the titles. */
  panels: readonly ReactNode[];
  /** A finger is drawn over the dimmed page. */
  onMaskDrag?: () => void;
};

/** The open menu of a filter bar, over the dimmed page. A tap beside it or the back key closes it. */
export const DropDownView = observer(({ controller, top, panels, onMaskDrag }: DropDownViewProps) => {
  const { openMenu } = controller;
  const [drawnMenu, setDrawnMenu] = useState(openMenu); // outlives the open one by its way out
  if (openMenu !== undefined && openMenu !== drawnMenu) setDrawnMenu(openMenu);
  const view = useRef<HTMLElement>(null);
  const isOpen = controller.isExpanded;

  useLayoutEffect(swallowTaps, [openMenu]);
  useCover(view, { shows: openMenu, free: '[data-menus]', close: () => controller.hide() });

  if (drawnMenu === undefined) return null;
  return (
    <section
      ref={view}
      className={css.view}
      style={{ top }}
      data-closing={!isOpen || undefined}
      inert={!isOpen}
      aria-label={controller.titles[drawnMenu]}
      tabIndex={-1}
    >
      {/* biome-ignore lint/a11y: the title closes the menu as well */}
      <div className={css.mask} onClick={() => controller.hide()} onTouchMove={onMaskDrag} />
      <div
        key={drawnMenu}
        className={css.panel}
        onAnimationEnd={({ target, currentTarget }) => {
          if (target === currentTarget && !isOpen) setDrawnMenu(undefined);
        }}
      >
        {panels[drawnMenu]}
      </div>
    </section>
  );
});
