export { ask } from './ask';
export { choosePhotoSource } from './choose_photo_source';
export { CustomAlertDialog } from './custom_alert_dialog';
export { showDialog, showSheet } from './show_dialog';
export { TextFieldDialog } from './text_field_dialog';
