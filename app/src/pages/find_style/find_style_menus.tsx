/*
 * Connects the four filter menus to the controller: a row of titles and the panels that belong to
 * them. Both are given the same `dropDownController`, which ties a title to its panel by position.
 * Confirming a panel goes to the filters, while tapping a title goes to the page's controller,
 * which remembers the menu for the next opening.
 */
import { u } from '@atrio/toolkit';
import { DropDownGrid, DropDownHeader, DropDownList, DropDownRange, DropDownView } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { FindStyleController } from './find_style_controller';
import css from './find_style_menus.module.css';

type MenuProps = { findStyle: FindStyleController };

/** The titles of the menus, below the floating tags. */
export const MenuHeader = observer(({ findStyle }: MenuProps) => (
  <div className={css.header} inert={!findStyle.isMenuHeaderExpand}>
    <DropDownHeader controller={findStyle.filters.dropDownController} onTap={findStyle.onMenuHeaderChanged} />
  </div>
));

/**
 * The panels must stay in the order of `menuTitles`. Dragging on the mask folds the header away,
 * and that in turn hides the open panel.
 */
export const MenuView = ({ findStyle: { filters, onContentScrollPointerMove } }: MenuProps) => (
  <DropDownView
    controller={filters.dropDownController}
    top={`calc(var(--bar) + ${u(200)})`}
    onMaskDrag={onContentScrollPointerMove}
    panels={[
      <DropDownList key="kind" choices={filters.kinds} onConfirm={filters.onKindDropDownItemsConfirm} />,
      <DropDownRange key="size" filter={filters.size} onConfirm={filters.onSizeConfirmTap} />,
      <DropDownGrid
        key="space"
        choices={filters.spaces}
        onConfirm={filters.onSpaceMenuItemsConfirm}
        confirmText="篩選"
      />,
      <DropDownRange key="budget" filter={filters.budget} onConfirm={filters.onBudgetConfirmTap} />,
    ]}
  />
);
