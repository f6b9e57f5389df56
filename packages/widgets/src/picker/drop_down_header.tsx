/*
 * Draws one button for each title of the controller, with the status stored at the same index. A
 * tap toggles that menu in the controller, and the observer draws the buttons again from the
 * changed state.
 */
import { IconCaretDownFilled, IconChevronDown } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import type { DropDownController } from './drop_down_controller';
import css from './drop_down_header.module.css';

type DropDownHeaderProps = {
  controller: DropDownController;
  look?: 'plain' | 'pills';
  /** Called before the menu opens or closes. */
  onTap?: (menu: number) => void;
};

/** The titles of a filter bar. A page may show several of them with one controller. */
export const DropDownHeader = observer(({ controller, look = 'plain', onTap }: DropDownHeaderProps) => {
  const Arrow = look === 'plain' ? IconCaretDownFilled : IconChevronDown;
  return (
    <div className={css.header} data-look={look} data-menus>
      {controller.titles.map((title, menu) => {
        const { text, isHighlighted } = controller.statuses[menu];
        // Titles serve as keys, so they must differ within a bar. An empty status text falls back
        // to the title.
        return (
          <button
            key={title}
            type="button"
            className={css.title}
            aria-expanded={controller.openMenu === menu}
            data-highlighted={isHighlighted || undefined}
            onClick={() => {
              // Runs before the toggle, so the callback still finds the previous `openMenu`.
              onTap?.(menu);
              controller.toggle(menu);
            }}
          >
            <span>{text || title}</span>
            <Arrow />
          </button>
        );
      })}
    </div>
  );
});
