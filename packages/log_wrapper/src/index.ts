export { type AppendToFile, CustomOutput } from './custom_output';
export { type Level, levelColors } from './levels';
export { logBoxE, logBoxN, logD, logE, logI, logStackE, logV, logW } from './log';
export { type LogFilter, type LogOutput, type LogRecord, LogWrapper, logWrapper } from './log_wrapper';
