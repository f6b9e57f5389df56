export { CopySelection } from './copy_selection';
export { SettingRow } from './setting_row';
