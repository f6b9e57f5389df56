/*
 * Logs one record of each kind through the real filter and output, and sees which ones arrive as
 * the switches change.
 */
import { SpManager } from '@atrio/cache';
import { type LogData, logBoxN, logD, logI, logWrapper } from '@atrio/log_wrapper';
import { expect, test } from 'vitest';
import { LocalLogFilter, LocalLogOutput } from './local_log';

test('each kind of record has its own switch, and all are off at first', async () => {
  await SpManager.init();
  const kept: LogData[] = [];
  logWrapper.filter = new LocalLogFilter();
  const output = new LocalLogOutput({ output: () => {} });
  output.addLog = (data) => kept.push(data);
  logWrapper.output = output;

  const kindsLogged = () => {
    kept.length = 0;
    logBoxN('network');
    logI('✉️ event');
    logD('debug');
    return kept.map((data) => /network|event|debug/.exec(data.text)?.[0]);
  };
  expect(kindsLogged()).toEqual([]);
  SpManager.setBool('NetLogPrint', true);
  expect(kindsLogged()).toEqual(['network']);
  SpManager.setBool('UploadEventLocal', true);
  expect(kindsLogged()).toEqual(['network', 'event']);
  SpManager.setBool('UploadEventLocal', false);
  SpManager.setBool('DebugLogPrint', true);
  // The event line stays out though debug is on: its mark ties it to its own switch alone.
  expect(kindsLogged()).toEqual(['network', 'debug']);
  // Only records that pass are numbered: 0, then 1 and 2, so the last round has 3 and 4.
  expect(kept.map((data) => data.id)).toEqual([3, 4]);
});
