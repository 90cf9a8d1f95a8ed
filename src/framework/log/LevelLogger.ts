/*
 * Writes log lines to the console in one of three forms: plain, styled with CSS for a browser, or
 * coloured with escape codes for a terminal. The settings are static fields of the class, which
 * the helper functions read at each call, so a change counts from the next line on. Levelled lines
 * must pass both the open switch and the threshold, while lines in a named colour and the
 * stopwatch, table and group calls need only the open switch.
 */
import { clock } from '@/engine/clock';
import { calendarDay, preciseTime } from '../time/clockFields';

export enum LogLevel {
  DEBUG = 'DEBUG',
  INFO = 'INFO',
  WARN = 'WARN',
  ERROR = 'ERROR',
  /**
   * Has a colour but no place in `SEVERITY`, so it cannot serve as a level for `levelLine`: its
   * index of -1 lies below every threshold.
   */
  TIME = 'TIME',
}

/**
 * The order is the ranking, from least to most severe, since levels are compared by their index
 * here.
 */
const SEVERITY = [LogLevel.DEBUG, LogLevel.INFO, LogLevel.WARN, LogLevel.ERROR];

/**
 * `style` is the CSS for a browser console, and `code` the escape code for a terminal.
 */
const LEVELS = {
  DEBUG: { channel: 'log', style: 'color: #6b7280; font-weight: normal;', code: '90' },
  INFO: { channel: 'log', style: 'color: #3b82f6; font-weight: normal;', code: '34' },
  WARN: { channel: 'warn', style: 'color: #f59e0b; font-weight: bold;', code: '33' },
  ERROR: { channel: 'error', style: 'color: #ef4444; font-weight: bold;', code: '31' },
  TIME: { channel: 'log', style: 'color: #10b981; font-weight: normal;', code: '32' },
} as const;

const RESET_CODE = '0';

/**
 * Entries that begin with "38;2;" carry red, green and blue values, for colours outside the basic
 * terminal set.
 */
const TERMINAL_COLORS: Record<string, string> = {
  red: '31',
  green: '32',
  yellow: '33',
  blue: '34',
  magenta: '35',
  cyan: '36',
  white: '37',
  gray: '90',
  orange: '38;2;255;165;0',
  purple: '38;2;128;0;128',
  pink: '38;2;255;192;203',
  brown: '38;2;165;85;25',
  gold: '38;2;255;215;0',
  silver: '38;2;192;192;192',
  bronze: '38;2;205;127;50',
  black: '38;2;0;0;0',
};

const painted = (code: string, text: string) => `\u001b[${code}m${text}\u001b[${RESET_CODE}m`;

/** One part of a log line: records as JSON, anything else as plain text. */
export function asLogText(part: unknown): string {
  // Errors have no enumerable message, so as JSON they would usually print as "{}"; `String` keeps
  // the name and message.
  if (typeof part !== 'object' || part instanceof Error) return String(part);
  try {
    return JSON.stringify(part);
  } catch {
    // Reached for values that JSON cannot hold, such as a record that contains itself or a bigint.
    // Logging must not throw because of them.
    return String(part);
  }
}

const joined = (parts: unknown[]) => parts.map(asLogText).join(' ');

function levelLine(level: LogLevel, parts: unknown[]): void {
  // With the threshold at WARN, index 2, an INFO line has index 1 and is dropped, while ERROR with
  // index 3 passes.
  if (!LevelLogger.isOpenLog || SEVERITY.indexOf(level) < SEVERITY.indexOf(LevelLogger.logLevel)) return;
  const { channel, style, code } = LEVELS[level];
  const head = `[${LevelLogger.getTimestamp()}] [${level}]`;
  if (!LevelLogger.enableColors) console[channel](`${head} ${joined(parts)}`);
  else if (!LevelLogger.isBrowser) console[channel](`${painted(code, head)} ${joined(parts)}`);
  else console.log(`%c${head}%c %s`, style, 'color: inherit; font-weight: normal;', joined(parts));
}

function stopwatchLine(text: string): void {
  if (!LevelLogger.enableColors) console.log(text);
  else if (LevelLogger.isBrowser) console.log('%c%s', LEVELS.TIME.style, text);
  else console.log(painted(LEVELS.TIME.code, text));
}

/**
 * The returned function holds its level and uses no `this`, so `LevelLogger.info` can be handed
 * over as a plain callback.
 */
const leveled =
  (level: LogLevel) =>
  (...parts: unknown[]) =>
    levelLine(level, parts);

/**
 * The icon travels as the first part of the text, so it stands right after the timestamp.
 */
const custom =
  (color: string, icon: string) =>
  (...parts: unknown[]) =>
    LevelLogger.customColor(color, icon, ...parts);

/** The console logger with levels and colour-coded lines. Silent until `configure` opens it. */
export class LevelLogger {
  static isOpenLog = false;
  static logLevel = LogLevel.DEBUG;
  static enableColors = true;
  /** Whether the console understands styled text. */
  static readonly isBrowser = typeof document !== 'undefined';

  static readonly debug = leveled(LogLevel.DEBUG);
  static readonly info = leveled(LogLevel.INFO);
  static readonly warn = leveled(LogLevel.WARN);
  static readonly error = leveled(LogLevel.ERROR);

  /**
   * These shortcuts carry no level: with the threshold at ERROR they still print, and only closing
   * the log silences them.
   */
  static readonly success = custom('green', '✅');
  static readonly fail = custom('red', '❌');
  static readonly tip = custom('brown', '💡');
  static readonly view = custom('silver', '🪟');
  static readonly cmd = custom('orange', '🤖');
  static readonly proxy = custom('brown', '🔍');
  static readonly net = custom('cyan', '🌐');
  static readonly hot = custom('purple', '🔥');

  /**
   * Sets all three fields each time, so `configure(true)` also puts the level back to DEBUG and
   * turns colours on.
   */
  static configure(open: boolean, level = LogLevel.DEBUG, colors = true): void {
    LevelLogger.isOpenLog = open;
    LevelLogger.logLevel = level;
    LevelLogger.enableColors = colors;
  }

  static setColorEnabled(enabled: boolean): void {
    LevelLogger.enableColors = enabled;
  }

  static getTimestamp(): string {
    const now = clock.date();
    return `${calendarDay(now)} ${preciseTime(now)}`;
  }

  /** A line in a named colour, written whatever the threshold. */
  static customColor(color: string, ...parts: unknown[]): void {
    if (!LevelLogger.isOpenLog) return;
    const head = `[${LevelLogger.getTimestamp()}]`;
    const text = joined(parts);
    if (!LevelLogger.enableColors) console.log(`${head} ${text}`);
    else if (LevelLogger.isBrowser) console.log('%c%s', `color: ${color}; font-weight: normal;`, `${head} ${text}`);
    else console.log(`${painted(TERMINAL_COLORS[color.toLowerCase()] ?? RESET_CODE, head)} ${text}`);
  }

  static separator(character = '-', count = 50): void {
    LevelLogger.customColor('gray', `[${LevelLogger.getTimestamp()}]`, character.repeat(count));
  }

  static timeStart(label: string): void {
    if (!LevelLogger.isOpenLog) return;
    // The line is written before the timer starts, and in `timeEnd` after it stops, so that
    // writing it is not measured. Both calls need the same label.
    stopwatchLine(`⏱️ 开始计时: ${label}`);
    console.time(label);
  }

  static timeEnd(label: string): void {
    if (!LevelLogger.isOpenLog) return;
    console.timeEnd(label);
    stopwatchLine(`✅ 计时结束: ${label}`);
  }

  static table(data: unknown): void {
    if (!LevelLogger.isOpenLog) return;
    console.log(`[${LevelLogger.getTimestamp()}] 表格数据:`);
    console.table(data);
  }

  static groupStart(title: string): void {
    if (LevelLogger.isOpenLog) console.group(`[${LevelLogger.getTimestamp()}] 📂 ${title}`);
  }

  /**
   * Calls pair up only if the log is open at both: a group begun while it was open stays open if
   * the log is closed before this runs.
   */
  static groupEnd(): void {
    if (LevelLogger.isOpenLog) console.groupEnd();
  }
}
