import { logWrapper } from './log_wrapper';

export const logV = (text: string) => logWrapper.log({ level: 'trace', message: text });
export const logD = (message: unknown) => logWrapper.log({ level: 'debug', message });
export const logI = (text: string) => logWrapper.log({ level: 'info', message: text });
export const logW = (message: unknown) => logWrapper.log({ level: 'warning', message });
export const logE = (message: unknown) => logWrapper.log({ level: 'error', message });

/** Framed network dumps. */
export const logBoxN = (text: string) => logWrapper.log({ level: 'fatal', message: text }, { boxed: true });
export const logBoxE = (message: unknown) => logWrapper.log({ level: 'error', message }, { boxed: true });

/** An error with where it came from; without a trace of its own, where it was logged. */
export function logStackE(
  message: unknown,
  error?: unknown,
  stack = (error as Error | undefined)?.stack,
): void {
  const trace = stack ? { stack } : { stack: callStack(logStackE), frameLimit: 20 };
  logWrapper.log({ level: 'error', message, error, ...trace }, { boxed: true });
}

function callStack(above: (...args: never[]) => void): string {
  const usual = Error.stackTraceLimit;
  const holder = { stack: '' };
  Error.stackTraceLimit = 20;
  Error.captureStackTrace?.(holder, above);
  Error.stackTraceLimit = usual;
  return holder.stack;
}
