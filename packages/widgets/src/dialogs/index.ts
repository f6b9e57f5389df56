export { AlertManager } from './alert_manager';
export { CustomAlertDialog } from './custom_alert_dialog';
export {
  showAnimationDialog,
  showBottomDialog,
  showBottomDialogLimitHeight,
  showXDialog,
} from './dialog_ext';
export { DialogManager, dialogManager } from './dialog_manager';
export type { PickerOptionType } from './picker_dialog';
export { PickerDialog } from './picker_dialog';
export { TextFieldDialog } from './text_field_dialog';
