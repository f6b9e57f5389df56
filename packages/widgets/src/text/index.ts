export { ExpandableTextOneLine, ExpandableTextWithIcon } from './expandable_text';
export { ExpandableWidget } from './expandable_widget';
export { type InputBorderType, WrapperTextField } from './wrapper_text_field';
