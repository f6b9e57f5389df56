import { clock } from '@atrio/basics';

/** Screens that don't tell have theirs by then. */
const patience = 2000;

let tell = () => {};
const told = new Promise<void>((resolve) => {
  tell = resolve;
});

/** The moment from which on there is time for what nobody waits for. */
export const firstContent = {
  /** The first screen has what it shows; settles when the browser has shown it. */
  async reach(): Promise<void> {
    await new Promise((resolve) => requestIdleCallback(resolve, { timeout: patience }));
    tell();
  },

  reached: (): Promise<void> => Promise.race([told, clock.wait(patience)]),
};
