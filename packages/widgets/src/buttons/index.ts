export { AnimatedButton, type ButtonController } from './animated_button';
export { AssetIcon } from './asset_icon';
export { ImageSensor } from './image_sensor';
export { IndicatorWidget } from './indicator_widget';
export { LumoButton } from './lumo_button';
export { Switch } from './switch';
export { TrapezoidBorder } from './trapezoid_border';
export { useLongPress } from './use_long_press';
export { WrapperTextButton } from './wrapper_text_button';
