export { ImageBrowser } from './image_browser';
export { imageDefaults } from './image_defaults';
export { DesignImageNetwork, WrapperCachedNetworkImage } from './network_image';
export { WrapperImage } from './wrapper_image';
