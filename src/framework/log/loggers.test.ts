/*
 * Checks the exact text that the loggers and the timing wrapper write, by putting a spy in place
 * of a console channel and joining the arguments of each call into one line. The level logger's
 * settings are static, so a test that needs it open configures it first.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { testClock } from '@/engine/testing/stage';
import { LevelLogger, LogLevel } from './LevelLogger';
import { Logger, LogType } from './Logger';
import { LogExecutionTime } from './wrappers';

function capture(channel: 'log' | 'warn') {
  const spy = vi.spyOn(console, channel).mockImplementation(() => {});
  return () => spy.mock.calls.map((parts) => parts.join(' '));
}

// Gives the console its own methods back, so that each capture starts with no recorded calls.
afterEach(() => vi.restoreAllMocks());

test('a tagged line names its caller, and is written only under an open tag', () => {
  const lines = capture('log');
  class Shop {
    buy() {
      Logger.logBusiness('gold', 'bought');
      Logger.logConfig('closed');
    }
  }
  Logger.setTags(LogType.Business);
  // Zero must not close the tag opened above, since the business line is still expected.
  Logger.setTags(0);
  new Shop().buy();
  expect(lines()).toEqual([expect.stringMatching(/\[\d\d:\d\d:\d\d:\d{3}\]\[业务日志\]\[Shop->buy\]:bought gold$/)]);
});

test('the level logger is silent until opened; its threshold does not hold back custom lines', () => {
  const lines = capture('log');
  LevelLogger.success('closed');
  LevelLogger.configure(true, LogLevel.WARN, false);
  LevelLogger.info('below');
  LevelLogger.success('paid', { gold: 5 });
  expect(lines()).toEqual([expect.stringMatching(/\] ✅ paid \{"gold":5\}$/)]);
});

test('only slow calls are warned of', () => {
  const lines = capture('warn');
  LevelLogger.configure(true, LogLevel.DEBUG, false);
  const wait = LogExecutionTime((ms: number) => testClock.advance(ms));
  // The limits differ at the edge: exactly 100 gives no warning, 101 passes the lower limit, and
  // 1000 already counts as a full second.
  for (const ms of [100, 101, 1000]) wait(ms);
  expect(lines()).toEqual([
    expect.stringMatching(/超过100ms.*101\.00ms$/),
    expect.stringMatching(/超过1s.*1000\.00ms$/),
  ]);
});
