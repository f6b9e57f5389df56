/*
 * Connects the filters of the works list with the widgets that show them: the panels that drop
 * down from the menus, and the strip of styles. Choices and handlers come from `WorksListFilters`,
 * so nothing is stored here. A style's picture is found by its place in the list and not by its
 * id, so the order of the configuration has to match the numbering of the pictures.
 */
import { u } from '@atrio/toolkit';
import { DropDownCascadeList, DropDownList, DropDownRange, DropDownView, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { WorksListController } from './works_list_controller';
import type { WorksListFilters } from './works_list_filters';
import css from './works_list_menus.module.css';

/**
 * The panels stand in the same order as `menuTitles` in the filters: region, kind, size, budget,
 * room. Whoever adds or moves one has to change both.
 */
export const MenuView = ({ list: { filters } }: { list: WorksListController }) => (
  <DropDownView
    controller={filters.dropDownController}
    top={u(100)}
    panels={[
      <DropDownCascadeList
        key="region"
        choices={filters.regions}
        onConfirm={filters.onRegionDropDownItemsConfirm}
        greyGroups="others"
      />,
      <DropDownList key="kind" choices={filters.kinds} onConfirm={filters.onKindDropDownItemsConfirm} />,
      <DropDownRange key="size" filter={filters.size} onConfirm={filters.onSizeConfirmTap} />,
      <DropDownRange key="budget" filter={filters.budget} onConfirm={filters.onBudgetConfirmTap} />,
      <DropDownList key="room" choices={filters.rooms} onConfirm={filters.onRoomDropDownItemsConfirm} />,
    ]}
  />
);

/** Styles to tick, each with a picture of it. */
export const StyleBar = observer(({ filters }: { filters: WorksListFilters }) => (
  <div className={css.styles}>
    {filters.styleList.map((style, index) => (
      <button
        key={style.id}
        type="button"
        aria-pressed={style.selected}
        onClick={() => filters.onStyleBarItemTap(style)}
      >
        <WrapperImage name={`work/style_${index}`} size="100%" />
        <span>{style.value}</span>
      </button>
    ))}
  </div>
));
