import { afterFrame } from '@atrio/toolkit';
import { observable } from 'mobx';
import { fly } from './fly';

/** Where a video is in its life; `idle` until it is first asked to play. */
export type VideoState = 'idle' | 'playing' | 'paused' | 'buffering' | 'ended';

/**
 * What every video can do, whether it is a file, a stream or a page of the video platform. It owns the
 * element that shows its frames, so that it plays on while that moves from one view to another.
 */
export abstract class VideoPlayer {
  abstract readonly element: HTMLElement;

  @observable accessor isInitialized = false;
  @observable accessor state: VideoState = 'idle';
  /** In seconds, like `duration`. */
  @observable accessor position = 0;
  @observable accessor duration = 0;
  /** Width by height; 0 until it is known. */
  @observable accessor aspectRatio = 0;
  /** What went wrong; empty as long as nothing has. */
  @observable accessor errorDescription = '';

  private readonly places: HTMLElement[] = [];

  abstract play(): void;
  abstract pause(): void;
  abstract seekTo(seconds: number): void;
  /** From 0, which is mute, to 1. */
  abstract setVolume(volume: number): void;

  get isPlaying() {
    return this.state === 'playing' || this.state === 'buffering';
  }

  get isBuffering() {
    return this.state === 'buffering';
  }

  /** Shows the frames in `place` until the returned function is called; then in the place before it. */
  showIn(place: HTMLElement): () => void {
    this.places.push(place);
    this.moveTo(place);
    return () => {
      const wasShown = this.places.at(-1) === place;
      this.places.splice(this.places.lastIndexOf(place), 1);
      if (wasShown) this.moveTo(this.places.at(-1));
    };
  }

  dispose() {
    this.pause();
    this.element.remove();
  }

  private moveTo(place?: HTMLElement) {
    const { element } = this;
    if (!place) return element.remove();
    if (!element.isConnected) return place.append(element);
    const from = element.getBoundingClientRect();
    // What is moved, not taken out and put in again, plays on; not every browser can.
    if (place.moveBefore) place.moveBefore(element, null);
    else {
      place.append(element);
      afterFrame(() => this.isPlaying && this.play());
    }
    fly(element, from);
  }
}
