export { CopySelection } from './copy_selection';
export { LeftIconButton } from './left_icon_button';
export { SettingRow } from './setting_row';
export { NoticeLink, TermsRow } from './terms_row';
