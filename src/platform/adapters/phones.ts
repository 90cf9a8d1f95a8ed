import { IPlatform, NativeEventType } from '@/framework/frame/IPlatform';
import { type JsonRecord, parseRecord } from '@/model/wire/json';
import { bridge } from '../bridge/bridge';
import { NativeAndroidUtils } from '../bridge/directCalls';
import type { PlatformAdapter } from './PlatformAdapter';

/** What the two kinds of phone share. */
abstract class PlatformPhone extends IPlatform {
  getNativeDeviceInfo(callback: (device: JsonRecord) => void): void {
    bridge.once(NativeEventType.GetNativeDeviceInfoResp, (json) => {
      const device = parseRecord(json);
      if (device) callback(device);
    });
    bridge.send(NativeEventType.GetNativeDeviceInfo, '');
  }

  /** A phone copies through `General.clipboard`. */
  copyText(): void {}
}

/** The Android host unzips and diagnoses the network by direct calls. */
export class PlatformAndroid extends PlatformPhone implements PlatformAdapter {
  readonly unzipFile = NativeAndroidUtils.unzipFile;
  readonly checkNetworkInfo = NativeAndroidUtils.checkNetworkInfo;
}

/** The iOS host can do neither. */
export class PlatformIOS extends PlatformPhone implements PlatformAdapter {
  readonly unzipFile = () => false;
  readonly checkNetworkInfo = () => '';
}
