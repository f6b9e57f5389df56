export * from './range_slider';
