export { NoticeLink, TermsRow } from '../../actions/terms_row';
export { CopySelection } from './copy_selection';
export { LeftIconButton } from './left_icon_button';
export { SettingRow } from './setting_row';
