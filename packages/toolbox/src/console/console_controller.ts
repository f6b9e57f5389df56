import { type Level, levels } from '@atrio/log_wrapper';
import { computed, observable, observableRef } from 'mobx';
import { storedNumber, storeNumber } from '../core/stored_values';
import { consoleManager } from './console_manager';
import type { LogEntry } from './log_entry';

const lowest = 120;
const step = 100;

/** What the open console shows, and how high it is. */
export class ConsoleController {
  @observable accessor level: Level = 'trace';
  @observable accessor filterText = '';
  @observable accessor height = storedNumber('ConsoleState_consoleHeight') ?? lowest;
  @observableRef private accessor pattern: RegExp | undefined;

  /** One filter for all: those there are and those that arrive. */
  @computed get entries(): LogEntry[] {
    const { level, pattern } = this;
    const lowestLevel = levels.indexOf(level);
    return consoleManager.logs.filter(
      (entry) => levels.indexOf(entry.level) >= lowestLevel && (!pattern || entry.matches(pattern)),
    );
  }

  /** While a pattern is only half written, the one before it holds. */
  onFilter = (text: string): void => {
    this.filterText = text;
    try {
      this.pattern = text ? new RegExp(text, 'i') : undefined;
    } catch {}
  };

  changeHeight(windowHeight: number): void {
    const next = this.height + step;
    this.height = next > windowHeight * 0.8 ? lowest : next;
    storeNumber('ConsoleState_consoleHeight', this.height);
  }
}
