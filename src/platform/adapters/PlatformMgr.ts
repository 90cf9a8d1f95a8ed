/*
 * Maps the flags in `OS.os` to a platform type, builds the matching adapter in `init`, and hands
 * the device requests on to it. `init` has to come first: before it, device info never reaches its
 * callback, a copy is dropped, unzipping gives false and the network report is empty.
 */
import { type PlatformManager, PlatformType } from '@/framework/frame/IPlatform';
import { OS } from '@/framework/utils/OS';
import type { JsonRecord } from '@/model/wire/json';
import type { PlatformAdapter } from './PlatformAdapter';
import { PlatformWeb } from './PlatformWeb';
import { PlatformAndroid, PlatformIOS } from './phones';

declare module '@/framework/frame/IPlatform' {
  interface PlatformManager extends PlatformAdapter {
    getPlatformType(): PlatformType;
  }
}

/**
 * The `Record` makes the compiler demand an entry for each platform type.
 */
const ADAPTERS: Record<PlatformType, new () => PlatformAdapter> = {
  [PlatformType.Web]: PlatformWeb,
  [PlatformType.Android]: PlatformAndroid,
  [PlatformType.IOS]: PlatformIOS,
  [PlatformType.Wechat]: PlatformWeb,
};

/** `Frame.platformMgr`: picks the running platform's adapter at start, and forwards to it. */
export class PlatformMgr implements PlatformManager {
  private _platform?: PlatformAdapter;

  init(): void {
    this._platform = new ADAPTERS[this.getPlatformType()]();
  }

  getPlatformType(): PlatformType {
    // The first flag that is set wins, so `web` outranks the rest; with none set the answer is
    // Android.
    const { web, android, ios, wx_game } = OS.os;
    if (web) return PlatformType.Web;
    if (android) return PlatformType.Android;
    if (ios) return PlatformType.IOS;
    return wx_game ? PlatformType.Wechat : PlatformType.Android;
  }

  getNativeDeviceInfo(callback: (device: JsonRecord) => void): void {
    this._platform?.getNativeDeviceInfo(callback);
  }

  copyText(text: string): void {
    this._platform?.copyText(text);
  }

  unzipFile(archivePath: string, targetDirectory: string): boolean {
    return this._platform?.unzipFile(archivePath, targetDirectory) ?? false;
  }

  checkNetworkInfo(domain: string): string {
    return this._platform?.checkNetworkInfo(domain) ?? '';
  }
}
