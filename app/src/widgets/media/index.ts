export { showFullScreenVideo } from './full_screen_video';
export { initMedia } from './init_media';
export { showPictures } from './show_pictures';
