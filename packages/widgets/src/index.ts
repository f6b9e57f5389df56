export * from './dialogs';
export * from './list';
export * from './media';
export * from './picker';
export * from './range_slider';
export * from './swiper';
