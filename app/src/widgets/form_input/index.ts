export { besideField } from './beside_field';
export { EditTextView, type EditTextViewProps } from './edit_text_view';
