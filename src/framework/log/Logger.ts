/*
 * Writes console lines that belong to a tag, and drops those whose tag is not set in a shared bit
 * mask. Each `log…` method joins one tag to one colour writer, which checks the mask, then builds
 * the time, the tag's word and the calling code, and prints the value after them. The caller is
 * read from a fresh stack trace, so the names of this class and its file matter to the result.
 */
import { clock } from '@/engine/clock';
import { logStamp } from '../time/clockFields';

/**
 * Each tag is a separate bit, so that a mask can hold several: Net and View together are 1 + 8 =
 * 9.
 */
export enum LogType {
  Net = 1,
  Model = 2,
  Business = 4,
  View = 8,
  Config = 16,
  Trace = 32,
}

/**
 * The sum of all tags, 1 + 2 + 4 + 8 + 16 + 32. A new tag must be added here too, or it starts
 * closed.
 */
const ALL_TAGS = 63;

const TAG_WORDS: Record<LogType, string> = {
  [LogType.Net]: '网络日志',
  [LogType.Model]: '数据日志',
  [LogType.Business]: '业务日志',
  [LogType.View]: '视图日志',
  [LogType.Config]: '配置日志',
  [LogType.Trace]: '标准日志',
};

const stamp = () => logStamp(clock.date());

/** Names the stack frame that called this logger: "[Class->method]", else "[file]", else nothing. */
function caller(): string {
  const frames = new Error().stack?.split('\n').filter((line) => /:\d+:\d+\)?$/.test(line)) ?? [];
  // The frame after the last one inside this logger is the caller. If no frame matches, the index
  // is -1 + 1 = 0 and the first frame is taken.
  const frame = frames[frames.findLastIndex((line) => /\/Logger\.ts|\bLogger\.\w+ /.test(line)) + 1] ?? '';
  // A frame such as "at LanguageManager.switchTo (…)" gives "[LanguageManager->switchTo]".
  // Receivers called Object or Function say too little, so those fall through to the file name.
  const [, type, method] = /at (?:async )?(\w+)\.(\w+) /.exec(frame) ?? [];
  if (type && type !== 'Object' && type !== 'Function') return `[${type}->${method}]`;
  const [, file] = /([^/\\]+)\.\w+(?:\?[^:]*)?:\d+:\d+/.exec(frame) ?? [];
  return file ? `[${file}]` : '';
}

const colored =
  (color: string) =>
  (tag: LogType, value: unknown, title = ''): void => {
    if (!Logger.isOpen(tag)) return;
    // Objects go to the console as they are, for it to inspect, and everything else is printed as
    // text.
    const valueFormat = typeof value === 'object' ? '%o' : '%s';
    console.log(`%c%s${valueFormat}`, `color:${color};`, `${stamp()}[${TAG_WORDS[tag]}]${caller()}:${title}`, value);
  };

const tagged =
  (tag: LogType, write: ReturnType<typeof colored>) =>
  (value: unknown, title?: string): void =>
    write(tag, value, title);

/** The tagged console logger, `veltro.log`. Each line carries the time, its tag and the calling code. */
export class Logger {
  private static tags = ALL_TAGS;

  static init(): void {
    Logger.tags = ALL_TAGS;
  }

  /** Leaves only the tags of the mask open. An empty mask changes nothing. */
  static setTags(mask?: number): void {
    if (mask) Logger.tags = mask;
  }

  static isOpen(tag: LogType): boolean {
    return (Logger.tags & tag) !== 0;
  }

  /**
   * The colour writers must stay above the `log…` fields, because static fields are set from top
   * to bottom and those below read these.
   */
  static readonly orange = colored('#ee7700');
  static readonly violet = colored('Violet');
  static readonly blue = colored('#3a5fcd');
  static readonly green = colored('green');
  static readonly gray = colored('gray');

  static readonly logNet = tagged(LogType.Net, Logger.orange);
  static readonly logModel = tagged(LogType.Model, Logger.violet);
  static readonly logBusiness = tagged(LogType.Business, Logger.blue);
  static readonly logView = tagged(LogType.View, Logger.green);
  static readonly logConfig = tagged(LogType.Config, Logger.gray);

  static trace(message: unknown, style = 'color:#ffffff;'): void {
    if (Logger.isOpen(LogType.Trace)) console.log('%c%s%s', style, stamp(), message);
  }

  static table(data: unknown): void {
    if (Logger.isOpen(LogType.Trace)) console.table(data);
  }

  /**
   * The timer ignores the tags, so it runs and prints whatever the mask.
   */
  static start(label = 'Time'): void {
    console.time(label);
  }

  static end(label = 'Time'): void {
    console.timeEnd(label);
  }
}
