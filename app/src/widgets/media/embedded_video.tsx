import { useYoutubePlayer } from './use_youtube_player';
import { VideoFrame } from './video_frame';

/** A video of the video platform in the middle of a text. Its player comes when it is near the screen. */
export const EmbeddedVideo = ({ videoId }: { videoId: string }) => (
  <VideoFrame player={useYoutubePlayer(videoId)} />
);
