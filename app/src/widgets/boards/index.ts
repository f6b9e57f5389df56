export { addToBoard } from './add_to_board';
export { collect } from './collect';
export { InspirationDialogManager } from './inspiration_dialog_manager';
export { makeBoard } from './make_board';
export { SheetHead } from './sheet_head';
