export { budgetFilterSettings, sizeFilterSettings } from './range_filter_settings';
