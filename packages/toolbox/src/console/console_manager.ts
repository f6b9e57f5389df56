import type { LogData } from '@atrio/log_wrapper';
import { CalmAtom } from '../core/calm_atom';
import { LogEntry } from './log_entry';

const limit = 1000;

/** Keeps the newest records of the log while the toolbox is there. */
class ConsoleManager {
  private entries: LogEntry[] = [];
  private readonly change = new CalmAtom();
  private onMessage = () => {};
  private isRedirected = false;

  /** Network dumps have the inspector. */
  addLog = (data: LogData): void => {
    if (data.level === 'fatal') return;
    this.entries.push(new LogEntry(data));
    if (this.entries.length > limit) this.entries.shift();
    this.change.reportChanged();
    this.onMessage();
  };

  /** Oldest first. */
  get logs(): LogEntry[] {
    this.change.reportObserved();
    return this.entries.slice();
  }

  clearLog = (): void => {
    this.entries = [];
    this.addLog({ id: -1, level: 'trace', text: 'Welcome!' });
  };

  listen = (onMessage: () => void): void => {
    this.onMessage = onMessage;
  };

  /** What is printed for the browser's own console stays there, but counts as a message. */
  redirectDebugPrint = (): void => {
    if (this.isRedirected) return;
    this.isRedirected = true;
    const { debug } = console;
    console.debug = (...words) => {
      this.onMessage();
      debug(...words);
    };
  };
}

export const consoleManager = new ConsoleManager();
