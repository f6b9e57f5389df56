export { besideField } from './beside_field';
export { EditTextView, type EditTextViewProps } from './edit_text_view';
export { InputForm } from './input_form';
export { codeInput, emailInput, phoneInput, withoutBlanks } from './input_kinds';
