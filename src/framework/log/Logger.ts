import { clock } from '@/engine/clock';
import { logStamp } from '../time/clockFields';

export enum LogType {
  Net = 1,
  Model = 2,
  Business = 4,
  View = 8,
  Config = 16,
  Trace = 32,
}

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

/** Names the first stack frame outside this logger: "[Class->method]", else "[file]", else nothing. */
function caller(): string {
  const frames = new Error().stack?.split('\n').filter((line) => /:\d+:\d+\)?$/.test(line)) ?? [];
  const frame = frames.find((line) => !/\/Logger\.ts|\bLogger\.\w+ |\b(caller|print)[ @]/.test(line)) ?? '';
  const [, type, method] = /at (?:async )?(\w+)\.(\w+) /.exec(frame) ?? [];
  if (type && type !== 'Object' && type !== 'Function') return `[${type}->${method}]`;
  const [, file] = /([^/\\]+)\.\w+(?:\?[^:]*)?:\d+:\d+/.exec(frame) ?? [];
  return file ? `[${file}]` : '';
}

function print(tag: LogType, color: string, value: unknown, title = ''): void {
  if (!Logger.isOpen(tag)) return;
  const valueFormat = typeof value === 'object' ? '%o' : '%s';
  console.log(`%c%s${valueFormat}`, `color:${color};`, `${stamp()}[${TAG_WORDS[tag]}]${caller()}:${title}`, value);
}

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

  static logNet(value: unknown, title?: string): void {
    Logger.orange(LogType.Net, value, title);
  }

  static logModel(value: unknown, title?: string): void {
    Logger.violet(LogType.Model, value, title);
  }

  static logBusiness(value: unknown, title?: string): void {
    Logger.blue(LogType.Business, value, title);
  }

  static logView(value: unknown, title?: string): void {
    Logger.green(LogType.View, value, title);
  }

  static logConfig(value: unknown, title?: string): void {
    Logger.gray(LogType.Config, value, title);
  }

  static orange(tag: LogType, value: unknown, title?: string): void {
    print(tag, '#ee7700', value, title);
  }

  static violet(tag: LogType, value: unknown, title?: string): void {
    print(tag, 'Violet', value, title);
  }

  static blue(tag: LogType, value: unknown, title?: string): void {
    print(tag, '#3a5fcd', value, title);
  }

  static green(tag: LogType, value: unknown, title?: string): void {
    print(tag, 'green', value, title);
  }

  static gray(tag: LogType, value: unknown, title?: string): void {
    print(tag, 'gray', value, title);
  }

  static trace(message: unknown, style = 'color:#ffffff;'): void {
    if (Logger.isOpen(LogType.Trace)) console.log('%c%s%s', style, stamp(), message);
  }

  static table(data: unknown): void {
    if (Logger.isOpen(LogType.Trace)) console.table(data);
  }

  static start(label = 'Time'): void {
    console.time(label);
  }

  static end(label = 'Time'): void {
    console.timeEnd(label);
  }
}
