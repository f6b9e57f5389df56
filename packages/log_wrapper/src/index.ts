export { CustomOutput } from './custom_output';
export { ESC, type Level, levels, withoutColors } from './levels';
export { logBoxE, logBoxN, logD, logE, logI, logStackE, logV, logW } from './log';
export { type LogData, type LogFilter, type LogOutput, type LogRecord, logWrapper } from './log_wrapper';
