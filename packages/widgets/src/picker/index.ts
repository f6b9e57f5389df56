export type { DropDownItem } from './drop_down_choices';
export { chosenStatus, DropDownChoices } from './drop_down_choices';
export { DropDownController } from './drop_down_controller';
export { DropDownHeader } from './drop_down_header';
export { DropDownCascadeList, DropDownGrid, DropDownList } from './drop_down_panels';
export { DropDownRange } from './drop_down_range';
export { DropDownView } from './drop_down_view';
export {
  showCallTimePicker,
  showOptionPicker,
  showPatternPicker,
  showPlanTimePicker,
  showRegionPicker,
} from './picker_sheets';
export type { RangeFilterSettings } from './range_filter';
export { RangeFilter } from './range_filter';
