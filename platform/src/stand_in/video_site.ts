// The outside video site: every id plays the same short tour of a home, in a frame that understands the
// messages of the real one.

import { readFileSync } from 'node:fs';
import { FileReply, get } from '../core/endpoint';

/**
 * Read once when the module loads, so a missing film stops the start and not a later request.
 */
const tour = readFileSync(new URL('home_tour.mp4', import.meta.url));
/**
 * 3600 seconds, so a browser may reuse the film and the page for an hour.
 */
const caching = { 'cache-control': 'public, max-age=3600' };

/**
 * playerPage is declared further down, which works because the handler reads it only when a call
 * arrives; using it directly in this list would throw. The server ignores the id, which the page
 * takes from its own address.
 */
export const videoSiteEndpoints = [
  get('_stand_in/home_tour.mp4', () => new FileReply('video/mp4', tour, caching)),
  get('_stand_in/video_site/embed/:id', () => new FileReply('text/html; charset=utf-8', playerPage, caching)),
];

/**
 * States are 0 ended, 1 playing, 2 paused, 3 waiting and 5 before the first start. The first three
 * index `words`, so waiting sends no word to the channel, nor does a repeated state, though the
 * parent still gets infoDelivery. At the end of the film the pause event finds `ended` set and
 * reports 0. Muting comes before autoplay, since browsers often refuse to start with sound; a
 * refused play() reports the unchanged state. All this is a template literal: a backtick, a
 * backslash or a dollar sign with a brace would need escaping.
 */
const playerPage = `<!doctype html>
<html lang="zh-Hant-TW">
<meta charset="utf-8">
<title>影片</title>
<style>
  body { margin: 0; overflow: hidden }
  /* Frames are rounded to whole pixels: beside the film there would be a rim. */
  video { display: block; width: calc(100vw + 2px); height: calc(100vh + 2px); margin: -1px }
</style>
<video playsinline></video>
<script type="module">
  const video = document.querySelector('video');
  const settings = new URLSearchParams(location.search);
  const isOn = (name) => settings.get(name) === '1';
  const video_id = location.pathname.split('/').at(-1);
  let playerState = 5;

  const say = (event, info) =>
    parent.postMessage(JSON.stringify({ event, info }), settings.get('origin') ?? location.origin);
  const words = ['END', 'PLAYING', 'PAUSE'];
  const tell = (state = playerState) => {
    // An app that shows the page as a web page hears of its changes by a channel.
    if (state !== playerState && words[state]) window.videoStateCallback?.postMessage(words[state]);
    playerState = state;
    const { currentTime, duration } = video;
    say('infoDelivery', { playerState, currentTime, duration, videoData: { video_id } });
  };
  const play = () => video.play().catch(() => tell());
  const orders = {
    playVideo: play,
    pauseVideo: () => video.pause(),
    seekTo: (seconds) => (video.currentTime = seconds),
    mute: () => (video.muted = true),
    unMute: () => (video.muted = false),
    setVolume: (percent) => (video.volume = percent / 100),
  };

  addEventListener('message', ({ source, data }) => {
    if (source !== parent) return;
    const { event, func, args = [] } = JSON.parse(data);
    if (event === 'listening') say('initialDelivery', {}), tell();
    else orders[func]?.(...args);
  });
  video.onplaying = () => tell(1);
  video.onwaiting = () => tell(3);
  video.onpause = () => tell(video.ended ? 0 : 2);
  video.onseeked = () => tell(video.paused ? playerState : 1); // not every browser says that it plays on
  video.ontimeupdate = () => tell();

  video.muted = isOn('mute');
  video.controls = isOn('controls');
  video.loop = isOn('loop');
  video.src = '/_stand_in/home_tour.mp4';
  video.currentTime = Number(settings.get('start') ?? 0);
  if (isOn('autoplay')) play();
</script>
</html>`;
