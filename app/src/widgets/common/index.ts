export { CopySelection } from './copy_selection';
export { LeftIconButton } from './left_icon_button';
