// The one place where time comes from, so that tests can set and drive it.

export interface TimeSource {
  now(): number;
  /** Runs the task once after `ms`; the answer calls it off. */
  after(ms: number, task: () => void): () => void;
}

const systemTime: TimeSource = {
  now: () => Date.now(),
  after(ms, task) {
    const timer = setTimeout(task, ms);
    return () => clearTimeout(timer);
  },
};

class Clock {
  private source = systemTime;

  /** Milliseconds since the epoch. */
  now(): number {
    return this.source.now();
  }

  date(): Date {
    return new Date(this.now());
  }

  after(ms: number, task: () => void): () => void {
    return this.source.after(ms, task);
  }

  /** Runs the task every `ms`, for the first time after `ms`; the answer ends it. */
  every(ms: number, task: () => void): () => void {
    let cancel = () => {};
    let ended = false;
    const arm = () => {
      cancel = this.after(ms, () => {
        try {
          task();
        } finally {
          if (!ended) arm();
        }
      });
    };
    arm();
    return () => {
      ended = true;
      cancel();
    };
  }

  /** Settles after `ms`, or at once when the signal is aborted. */
  wait(ms: number, signal?: AbortSignal): Promise<void> {
    return new Promise((resolve) => {
      if (signal?.aborted) return resolve();
      const end = () => {
        cancel();
        signal?.removeEventListener('abort', end);
        resolve();
      };
      const cancel = this.after(ms, end);
      signal?.addEventListener('abort', end);
    });
  }

  /** Another source of time; none brings the system's back. */
  use(source: TimeSource = systemTime): void {
    this.source = source;
  }
}

export const clock = new Clock();
