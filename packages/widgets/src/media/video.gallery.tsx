import { useEffect, useState } from 'react';
import { VideoController } from './video_controller';
import { VideoPlayWidgetIntact } from './video_play_widget_intact';
import { VideoPlayWidgetSimple } from './video_play_widget_simple';
import type { VideoPlayer } from './video_player';
import { VideoView } from './video_view';
import { YoutubeController } from './youtube_controller';
import { youtubeSettings } from './youtube_settings';

const tour = '/_stand_in/home_tour.mp4';

function usePlayer<Player extends VideoPlayer>(make: () => Player) {
  // `make` runs for the first render and is ignored later, so another `url` would not bring
  // another player.
  const [player] = useState(make);
  useEffect(() => () => player.dispose(), [player]);
  return player;
}

function Simple({ url }: { url: string }) {
  return <VideoPlayWidgetSimple controller={usePlayer(() => new VideoController(url))} />;
}

function FullScreen() {
  const player = usePlayer(() => new VideoController(tour));
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    // Mute first: a browser may refuse to start sound before the user has touched the page.
    player.setVolume(0);
    void player.initialize().then(() => player.play());
  }, [player]);
  return (
    <>
      <button type="button" style={{ width: 200 }} onClick={() => setIsOpen(true)}>
        <VideoView player={player} />
      </button>
      {isOpen && (
        <VideoPlayWidgetIntact
          player={player}
          title="走進我們做的家"
          description="三十坪老屋，換上木頭與光"
          onBack={() => setIsOpen(false)}
          onDetailTap={() => undefined}
        />
      )}
    </>
  );
}

function Youtube() {
  // Has to come before `usePlayer`, since the controller builds its address from this while it is
  // made.
  youtubeSettings.origin = '/_stand_in/video_site';
  return <VideoView player={usePlayer(() => new YoutubeController('aaaaaaaaaaa', { isMuted: true }))} />;
}

export const gallery = {
  title: 'Videos',
  demos: {
    'in a page': () => <Simple url={tour} />,
    'missing: says so in a toast': () => <Simple url="/missing.mp4" />,
    'tap to open it over the screen': { height: 640, demo: FullScreen },
    youtube: Youtube,
  },
};
