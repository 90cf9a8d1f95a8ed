import { token } from './IOCContainer';

/** Base of the platform adapters. */
export class IPlatform {}

export enum PlatformType {
  Web = 0,
  Android = 1,
  IOS = 2,
  Wechat = 3,
}

/** The bridge events by which the Android adapter asks for the device's description, and gets it. */
export enum NativeEventType {
  GetNativeDeviceInfo = 'GetNativeDeviceInfo',
  GetNativeDeviceInfoResp = 'GetNativeDeviceInfoResp',
}

/** What the framework needs of the platform manager. The platform room adds its other members by merging. */
export interface PlatformManager {
  init(): void;
}

export const IPlatformMgr = token<PlatformManager>('IPlatformMgr');
