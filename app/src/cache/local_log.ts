import { SpManager } from '@atrio/cache';
import {
  CustomOutput,
  type Level,
  type LogData,
  type LogFilter,
  type LogOutput,
  type LogRecord,
} from '@atrio/log_wrapper';

/** Event lines begin with it; they have a developer switch of their own. */
const eventMark = '✉️';

/** Lets a record through only when the developer switch for its kind is on: a normal install logs nothing. */
export class LocalLogFilter implements LogFilter {
  shouldLog({ level, message }: LogRecord): boolean {
    if (level === 'fatal') return SpManager.getBool('NetLogPrint');
    if (typeof message === 'string' && message.includes(eventMark))
      return SpManager.getBool('UploadEventLocal');
    return SpManager.getBool('DebugLogPrint');
  }
}

/** Writes records to the day file and hands them to the toolbox's console, once it has set `addLog`. */
export class LocalLogOutput implements LogOutput {
  addLog: (data: LogData) => void = () => {};
  private count = 0;

  constructor(private readonly dayFile: LogOutput = new CustomOutput()) {}

  output(event: { level: Level; lines: string[] }): void {
    this.dayFile.output(event);
    this.addLog({ id: this.count++, level: event.level, text: event.lines.join('\n') });
  }
}

export const localLogOutput = new LocalLogOutput();
