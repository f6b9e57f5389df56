export { askToConfirm } from './ask_to_confirm';
export { chooseAction } from './choose_action';
export { CommentBottomDialog } from './comment_bottom_dialog';
export { ImageSaveDialog } from './image_save_dialog';
export { PhoneCallDialog } from './phone_call_dialog';
export { changeDefaultRegion, pickRegion } from './region_bottom_sheet';
export { ReportDialog } from './report_dialog';
export { SaveDialog } from './save_dialog';
