export { ExpandableTextOneLine, ExpandableTextWithIcon } from './expandable_text';
export { FittingHint, FittingText } from './fitting_text';
export { useFormattedText } from './use_formatted_text';
export { useOverflow } from './use_overflow';
export { WrapperTextField } from './wrapper_text_field';
