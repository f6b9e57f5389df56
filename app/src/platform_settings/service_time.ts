import { clock } from '@atrio/basics';
import { strict } from '@atrio/network';
import { formClient, quietly } from '../network';

/** The platform's clock: how far it is from our own, which also runs while the phone sleeps. */
class ServiceTimeManager {
  private offset?: number;

  /** In seconds; 0 until the platform has told it. */
  get time(): number {
    return this.offset === undefined ? 0 : now() + this.offset;
  }

  /** Asks until it has been told once. */
  async get(): Promise<void> {
    if (this.offset !== undefined) return;
    const reply = await quietly(formClient.get('api/current_time'));
    const time = strict.int(reply?.time);
    if (time) this.offset = time - now();
  }
}

const now = () => Math.floor(clock.now() / 1000);

export const serviceTimeManager = new ServiceTimeManager();
