import { clock, formatDate } from '@atrio/basics';
import { ESC, type Level, levelColors, levelEmojis } from './levels';

interface PrintableRecord {
  level: Level;
  message: string;
  error?: string;
  stack?: string;
  /** How many frames of the stack are worth reading. */
  frameLimit?: number;
}

const startTime = clock.now();
const width = 120;
const chunk = new RegExp(`.{1,${width}}`, 'gsu');
const border = (corner: string, line: string) => corner + line.repeat(width - 1);
const [top, middle, bottom] = [border('┌', '─'), border('├', '┄'), border('└', '─')];

/** Turns records into coloured lines; one that boxes also frames them. */
export class CustomPrinter {
  constructor(private readonly boxed: boolean) {}

  log({ level, message, error, stack = '', frameLimit = 8 }: PrintableRecord): string[] {
    const color = levelColors[level];
    const mark = this.boxed ? '│ ' : '';
    const errorColor = levelColors[level === 'fatal' ? 'fatal' : 'error'];
    const errorLines = error?.split('\n') ?? [];
    const frames = formatStackTrace(stack, frameLimit);
    // Network dumps stay whole, so that they can be copied.
    const text = message.split('\n');
    const lines = level === 'fatal' ? text : text.flatMap((line) => line.match(chunk) ?? ['']);

    const blocks = [
      errorLines.map((line) => `${paint(mark, color)}${ESC}[39m${paint(line, errorColor)}${ESC}[49m`),
      frames.map((line) => paint(mark + line, color)),
      [paint(mark + time(), color)],
      lines.map((line) => paint(mark + levelEmojis[level] + line, color)),
    ].filter((block) => block.length);
    if (!this.boxed) return blocks.flat();
    const framed = blocks.flatMap((block, index) => (index ? [paint(middle, color), ...block] : block));
    return [paint(top, color), ...framed, paint(bottom, color)];
  }
}

/** The time of day, and how long the app has been running. */
const time = () => `${formatDate(clock.date(), 'HH:mm:ss.SSS')} (+${elapsed(clock.now() - startTime)})`;

export function elapsed(ms: number): string {
  const [minutes, seconds] = [ms / 60_000, ms / 1000].map((n) => String(Math.floor(n) % 60).padStart(2, '0'));
  return `${Math.floor(ms / 3_600_000)}:${minutes}:${seconds}.${String(ms % 1000).padStart(3, '0')}000`;
}

const paint = (text: string, color: number) => `${ESC}[38;5;${color}m${text}${ESC}[0m`;

/** The first `limit` frames, numbered, without those of the runtime. */
function formatStackTrace(stack: string, limit: number): string[] {
  return stack
    .split('\n')
    .filter((line) => /^\s*at /.test(line) && !/\bnode:|<anonymous>\)?$/.test(line))
    .slice(0, limit)
    .map((line, index) => `#${index}   ${line.replace(/^\s*at /, '')}`);
}
