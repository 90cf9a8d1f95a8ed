import type { JsonRecord } from '@/model/wire/json';

/** What every platform offers, each in its own way. */
export interface PlatformAdapter {
  getNativeDeviceInfo(callback: (device: JsonRecord) => void): void;
  copyText(text: string): void;
  /** True when the archive was extracted. */
  unzipFile(archivePath: string, targetDirectory: string): boolean;
  /** A report on the way to that domain; empty where there is none to be had. */
  checkNetworkInfo(domain: string): string;
}
