export { WheelPicker } from './wheel_picker';
