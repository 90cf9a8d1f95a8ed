/**
 * Puts a common prefix before each message and hands it to the console method of its level. The
 * debug switch is static, so turning it on or off for one list does the same for all the others.
 */
const PREFIX = '[VirtualViewList]';

/** The log of every `VirtualViewList`. Outside debug mode it writes errors alone. */
export class VirtualLog {
  private static debugMode = false;

  static SetDebugMode(on: boolean): void {
    VirtualLog.debugMode = on;
  }

  static Debug(message: string, ...values: unknown[]): void {
    if (VirtualLog.debugMode) console.log(`${PREFIX}[DEBUG] ${message}`, ...values);
  }

  static Info(message: string, ...values: unknown[]): void {
    if (VirtualLog.debugMode) console.info(`${PREFIX}[INFO] ${message}`, ...values);
  }

  static Warn(message: string, ...values: unknown[]): void {
    if (VirtualLog.debugMode) console.warn(`${PREFIX}[WARN] ${message}`, ...values);
  }

  static Error(message: string, ...values: unknown[]): void {
    console.error(`${PREFIX}[ERROR] ${message}`, ...values);
  }
}
