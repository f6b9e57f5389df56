import { clock, type TimeSource } from '../src/clock';

/**
 * Time that stands still until a test moves it:
 *
 *     const time = driveClock(new Date(2024, 2, 7));
 *     await time.advance(500);
 *     time.release();
 */
export class DrivenClock implements TimeSource {
  private timers: { at: number; task: () => void }[] = [];

  constructor(private time: number) {}

  now(): number {
    return this.time;
  }

  after(ms: number, task: () => void): () => void {
    const timer = { at: this.time + Math.max(0, ms), task };
    this.timers.push(timer);
    return () => {
      this.timers = this.timers.filter((each) => each !== timer);
    };
  }

  /** Moves on by `ms`; every timer due runs at its own time, and what it resolves runs before the next. */
  async advance(ms: number): Promise<void> {
    const end = this.time + ms;
    await settle();
    for (let next = this.nextUntil(end); next; next = this.nextUntil(end)) {
      this.timers.splice(this.timers.indexOf(next), 1);
      this.time = next.at;
      next.task();
      await settle();
    }
    this.time = end;
  }

  /** Gives the clock back to the system. */
  release(): void {
    clock.use();
  }

  private nextUntil(end: number) {
    const due = this.timers.filter((timer) => timer.at <= end);
    return due.length ? due.reduce((first, timer) => (timer.at < first.at ? timer : first)) : undefined;
  }
}

export function driveClock(start: Date | number = 0): DrivenClock {
  const driven = new DrivenClock(Number(start));
  clock.use(driven);
  return driven;
}

// A macrotask: all promise callbacks that are ready, however long their chain, run before it.
const settle = () => new Promise<void>((resolve) => setTimeout(resolve));
