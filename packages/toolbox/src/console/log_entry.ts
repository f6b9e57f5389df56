/*
 * Wraps a log record with the time it was created here and its number of lines, from which the
 * list reckons heights without measuring.
 */
import { clock, formatDate } from '@atrio/basics';
import { type Level, type LogData, withoutColors } from '@atrio/log_wrapper';

/** A record of the log, and when it came. */
export class LogEntry implements LogData {
  readonly id: number;
  readonly level: Level;
  readonly text: string;
  readonly lineCount: number;
  private readonly time = clock.date();
  /** What a filter looks through. */
  private words?: [time: string, text: string];

  constructor({ id, level, text }: LogData) {
    this.id = id;
    this.level = level;
    this.text = text;
    this.lineCount = text.split('\n').length;
  }

  matches(pattern: RegExp): boolean {
    // Made at the first search and then kept, so records that no pattern is tried on cost no
    // formatting.
    this.words ??= [formatDate(this.time, 'yyyy-MM-dd HH:mm:ss.SSS'), withoutColors(this.text)];
    return this.words.some((words) => pattern.test(words));
  }
}
