import { consoleManager, httpContainer, startToolbox } from '@atrio/toolbox';
import { localLogOutput } from './cache/local_log';
import { httpInspector } from './network';

/** Starts the testers' toolbox, and gives it what it shows of the app. */
export function startTesterTools(): void {
  httpInspector.add = httpContainer.addRequest;
  localLogOutput.addLog = consoleManager.addLog;
  startToolbox();
}
