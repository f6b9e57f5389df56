import { startToolbox } from '@atrio/toolbox';

/** Starts the testers' toolbox, and gives it what it shows of the app. */
export function startTesterTools(): void {
  startToolbox();
}
