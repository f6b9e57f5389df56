export * from './media';
export * from './range_slider';
