export { collect } from './collect';
export { InspirationDialogManager } from './inspiration_dialog_manager';
export type { InspirationItem } from './inspiration_select_controller';
export { InspirationSetItem } from './inspiration_set_item';
