export { initImages } from './init_images';
