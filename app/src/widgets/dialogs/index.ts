export { askToConfirm } from './ask_to_confirm';
export { askToReport } from './ask_to_report';
export { chooseAction } from './choose_action';
export { PhoneCallDialog } from './phone_call_dialog';
export { changeDefaultRegion, pickRegion } from './region_bottom_sheet';
