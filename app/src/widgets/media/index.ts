export { EmbeddedVideo } from './embedded_video';
export { initMedia } from './init_media';
export { showImageBrowser } from './show_image_browser';
export { useYoutubePlayer } from './use_youtube_player';
export { VideoFrame } from './video_frame';
export { youtubeId } from './youtube_id';
