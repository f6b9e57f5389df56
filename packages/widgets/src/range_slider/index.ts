export { CustomRangeSlider } from './range_slider';
export type { CustomRangeValues } from './range_slider_rules';
