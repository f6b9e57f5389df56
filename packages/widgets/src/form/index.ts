export { FormPickerRow, FormTextRow } from './form_row';
