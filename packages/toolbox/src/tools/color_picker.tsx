export const ColorPicker = () => null;
