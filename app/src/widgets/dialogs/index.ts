export { askToConfirm } from './ask_to_confirm';
export { chooseAction } from './choose_action';
export { PhoneCallDialog } from './phone_call_dialog';
export { changeDefaultRegion, pickRegion } from './region_bottom_sheet';
export { ReportDialog } from './report_dialog';
