import { clock } from '@atrio/basics';
import type { VideoState } from '@atrio/widgets';
import { formClient, quietly } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';

/** Tells the platform how long a video is watched: each stretch from its start to the next pause or the end. */
export class WatchTime {
  private startTime?: number;
  /** The first start was nobody's tap. */
  startsByItself = true;

  constructor(private readonly videoId: string) {}

  /** What the player is doing now. To wait for the film belongs to watching it. */
  readonly follow = (state: VideoState): void => {
    if (state === 'playing') this.start();
    if (state === 'paused' || state === 'ended') this.end();
  };

  readonly end = (): void => {
    if (this.startTime === undefined) return;
    const time_count = Math.trunc((clock.now() - this.startTime) / 1000);
    this.startTime = undefined;
    if (!time_count) return;
    const params = { videoId: this.videoId, time_count };
    void quietly(formClient.post('api/videos/:videoId/time', { params }));
  };

  private start(): void {
    if (this.startTime !== undefined) return;
    this.startTime = clock.now();
    if (!this.startsByItself) FirebaseEvent.add('YX_BFDJ');
    this.startsByItself = false;
  }
}
