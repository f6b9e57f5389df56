import { clamp } from '@atrio/basics';
import { VideoPlayer } from './video_player';

/** Plays a video file or an HLS stream. */
export class VideoController extends VideoPlayer {
  readonly element = document.createElement('video');
  private stream?: { destroy(): void };
  private isDisposed = false;

  constructor(
    readonly url: string,
    { looping = true }: { looping?: boolean } = {},
  ) {
    super();
    Object.assign(this.element, { loop: looping, playsInline: true, preload: 'metadata' });
    this.followElement();
  }

  /** Fetches what is needed to play; settles once the video can, or can't. */
  async initialize(): Promise<void> {
    const hasSettled = new Promise((resolve) => {
      this.element.addEventListener('loadedmetadata', resolve, { once: true });
      this.element.addEventListener('error', resolve, { once: true });
    });
    const isStream = new URL(this.url, location.href).pathname.endsWith('.m3u8');
    if (isStream && !('ManagedMediaSource' in globalThis)) await this.openStream();
    else this.element.src = this.url;
    if (!this.errorDescription) await hasSettled;
  }

  play() {
    // Refused while the user hasn't touched the page and the sound is on; the play button stays then.
    this.element.play().catch(() => undefined);
  }

  pause() {
    this.element.pause();
  }

  seekTo(seconds: number) {
    this.element.currentTime = clamp(seconds, 0, this.duration);
    this.position = this.element.currentTime;
  }

  setVolume(volume: number) {
    this.element.volume = volume;
    this.element.muted = volume === 0;
  }

  override dispose() {
    this.isDisposed = true;
    super.dispose();
    this.stream?.destroy();
    this.element.removeAttribute('src');
    this.element.load(); // lets go of what has been fetched
  }

  /** Browsers that say they know such streams often fail at them; this always works, and is large. */
  private async openStream() {
    try {
      const { default: Hls } = await import('hls.js/light');
      if (this.isDisposed) return;
      const stream = new Hls();
      stream.on(Hls.Events.ERROR, (_, { fatal, error }) => {
        if (fatal) this.fail(error.message);
      });
      stream.loadSource(this.url);
      stream.attachMedia(this.element);
      this.stream = stream;
    } catch (error) {
      this.fail(String(error));
    }
  }

  private fail(description: string) {
    this.errorDescription = description;
    this.element.dispatchEvent(new Event('error'));
  }

  private followElement() {
    const { element } = this;
    const on = (names: string, follow: () => void) => {
      for (const name of names.split(' ')) element.addEventListener(name, follow);
    };
    on('loadedmetadata durationchange', () => {
      this.isInitialized = true;
      this.duration = element.duration || 0;
      this.aspectRatio = element.videoWidth / element.videoHeight || 0;
    });
    on('timeupdate seeked', () => {
      this.position = element.currentTime;
    });
    on('playing', () => {
      this.state = 'playing';
    });
    on('waiting', () => {
      this.state = 'buffering';
    });
    // WebKit doesn't say that it plays on from another place.
    on('seeked', () => {
      if (this.isBuffering && !element.paused) this.state = 'playing';
    });
    on('pause', () => {
      this.state = element.ended ? 'ended' : 'paused';
    });
    on('error', () => {
      this.state = 'paused';
      if (element.error && !this.isDisposed)
        this.errorDescription = element.error.message || `code ${element.error.code}`;
    });
  }
}
