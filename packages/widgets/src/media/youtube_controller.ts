import { clock } from '@atrio/basics';
import { tryLater } from '../try_later';
import { VideoPlayer, type VideoState } from './video_player';
import { youtubeSettings } from './youtube_settings';

type YoutubeOptions = {
  isMuted?: boolean;
  isAutoplaying?: boolean;
  /** The player's own buttons, full screen among them. */
  hasControls?: boolean;
  looping?: boolean;
  /** Seconds from the start. */
  startAt?: number;
};

const states: Record<number, VideoState> = {
  0: 'ended',
  1: 'playing',
  2: 'paused',
  3: 'buffering',
  5: 'idle',
};

/** A frame that has said nothing for so many milliseconds isn't the player; the next one has twice as many. */
const firstPatience = 3000;

/** What the player's page tells of itself; each message holds only what has changed. */
type PlayerInfo = { playerState?: number; currentTime?: number; duration?: number };

/** Plays a video of YouTube in its own frame, by the messages that the frame understands. */
export class YoutubeController extends VideoPlayer {
  readonly element = document.createElement('iframe');

  private readonly origin = new URL(youtubeSettings.origin, location.href).origin;
  private readonly waiting: [name: string, ...values: unknown[]][] = [];
  /** What the frame held when it was last greeted. */
  private page: Window | null = null;
  private stopAsking = () => {};
  private patience = firstPatience;

  constructor(
    videoId: string,
    { isMuted, isAutoplaying, hasControls = true, looping, startAt = 0 }: YoutubeOptions = {},
  ) {
    super();
    this.aspectRatio = 16 / 9;
    const flag = (isOn = false) => (isOn ? '1' : '0');
    const settings = new URLSearchParams({
      enablejsapi: '1',
      origin: location.origin,
      playsinline: '1',
      rel: '0',
      iv_load_policy: '3',
      hl: 'zh-TW',
      mute: flag(isMuted),
      autoplay: flag(isAutoplaying),
      controls: flag(hasControls),
      fs: flag(hasControls),
      loop: flag(looping),
      start: String(Math.trunc(startAt)),
      // It loops only as a list of itself.
      playlist: looping ? videoId : '',
    });
    Object.assign(this.element, {
      src: `${youtubeSettings.origin}/embed/${encodeURIComponent(videoId)}?${settings}`,
      title: 'YouTube',
      allow: 'autoplay; encrypted-media; fullscreen; picture-in-picture',
      referrerPolicy: 'strict-origin-when-cross-origin',
    });
    this.element.addEventListener('load', this.greet);
    addEventListener('message', this.hear);
  }

  play() {
    this.order('playVideo');
  }

  pause() {
    this.order('pauseVideo');
  }

  seekTo(seconds: number) {
    this.order('seekTo', seconds, true);
    this.position = seconds;
  }

  setVolume(volume: number) {
    this.order(volume ? 'unMute' : 'mute');
    if (volume) this.order('setVolume', Math.round(volume * 100));
  }

  override dispose() {
    removeEventListener('message', this.hear);
    this.stopAsking();
    super.dispose();
  }

  /** Asks the frame to tell of its changes, until it answers. Some browsers load it anew when it is moved. */
  private readonly greet = () => {
    this.page = this.element.contentWindow;
    if (this.position) this.waiting.push(['seekTo', this.position, true]);
    this.isInitialized = false;
    this.stopAsking();
    const ends = [
      clock.every(100, () => this.send({ event: 'listening', id: 'player' })),
      tryLater(this.patience, this.fetchAgain),
    ];
    this.stopAsking = () => {
      for (const end of ends) end();
    };
  };

  /** Where the line was away, the frame holds the browser's own error page, which stays for good. */
  private readonly fetchAgain = () => {
    this.patience *= 2;
    this.element.style.visibility = 'hidden';
    // Unlike a new `src`, this leaves no step in the history.
    this.element.contentWindow?.location.replace(this.element.src);
  };

  private order(name: string, ...values: unknown[]) {
    const isThere = this.isInitialized && this.page === this.element.contentWindow;
    if (isThere) this.send({ event: 'command', func: name, args: values });
    else this.waiting.push([name, ...values]);
  }

  private send(message: object) {
    this.element.contentWindow?.postMessage(JSON.stringify(message), this.origin);
  }

  private readonly hear = ({ source, origin, data }: MessageEvent) => {
    if (source !== this.page || origin !== this.origin || typeof data !== 'string') return;
    const { event, info } = JSON.parse(data) as { event?: string; info?: PlayerInfo | number };
    if (event === 'onError') this.errorDescription = `YouTube ${info}`;
    if (event === 'onReady' || event === 'initialDelivery') this.begin();
    if (info && typeof info === 'object') this.follow(info);
  };

  private begin() {
    if (this.isInitialized) return;
    this.isInitialized = true;
    this.stopAsking();
    this.patience = firstPatience;
    this.element.style.visibility = '';
    this.order('addEventListener', 'onError');
    for (const [name, ...values] of this.waiting.splice(0)) this.order(name, ...values);
  }

  private follow({ playerState, currentTime, duration }: PlayerInfo) {
    if (playerState !== undefined) this.state = states[playerState] ?? 'idle';
    if (currentTime !== undefined) this.position = currentTime;
    if (duration !== undefined) this.duration = duration;
  }
}
