import { CustomPrinter } from './custom_printer';
import type { Level } from './levels';
import { stringifyMessage } from './stringify_message';

export interface LogRecord {
  level: Level;
  message: unknown;
  error?: unknown;
  stack?: string;
  frameLimit?: number;
}

export interface LogFilter {
  shouldLog(record: LogRecord): boolean;
}

/** A printed record as one text. */
export interface LogData {
  /** Counts the records, from 0. */
  id: number;
  level: Level;
  /** With its colour codes. */
  text: string;
}

export interface LogOutput {
  output(event: { level: Level; lines: string[] }): void;
}

/** Records pass the filter, become lines and go to the output. Until both are set, nothing is logged. */
class LogWrapper {
  filter?: LogFilter;
  output?: LogOutput;
  /** Takes the secrets out of a text before it is printed. */
  mask = (text: string) => text;

  private readonly logger = new CustomPrinter(false);
  private readonly loggerBox = new CustomPrinter(true);

  log(record: LogRecord, { boxed = false } = {}): void {
    if (!this.output || !this.filter?.shouldLog(record)) return;
    const lines = (boxed ? this.loggerBox : this.logger).log({
      ...record,
      message: this.mask(stringifyMessage(record.message)),
      error: record.error == null ? undefined : this.mask(String(record.error)),
    });
    this.output.output({ level: record.level, lines });
  }
}

export const logWrapper = new LogWrapper();
