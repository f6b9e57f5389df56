/** Lowest first. The fatal level carries the network dumps. */
export const levels = ['trace', 'debug', 'info', 'warning', 'error', 'fatal'] as const;
export type Level = (typeof levels)[number];

/** Numbers of the 256-colour terminal palette. */
export const levelColors: Record<Level, number> = {
  trace: 244,
  debug: 250,
  info: 12,
  warning: 208,
  error: 196,
  fatal: 35,
};

export const levelEmojis: Record<Level, string> = {
  trace: '',
  debug: '🐛 ',
  info: 'ℹ️ ',
  warning: '⚠️ ',
  error: '⛔ ',
  fatal: '🟢 ',
};

export const ESC = '\u001b';
const sequences = new RegExp(`${ESC}(\\[[\\d;]*m)?`, 'g');
export const withoutColors = (line: string) => line.replace(sequences, '');
