export { ask } from './ask';
export { CustomAlertDialog } from './custom_alert_dialog';
export type { PickerOptionType } from './picker_dialog';
export { PickerDialog } from './picker_dialog';
export { showDialog, showSheet } from './show_dialog';
export { TextFieldDialog } from './text_field_dialog';
