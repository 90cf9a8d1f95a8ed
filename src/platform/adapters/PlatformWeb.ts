/*
 * Answers device requests inside the page itself, with the guest identity's `deviceId` and fixed
 * values for the rest, and offers neither unzipping nor a network report.
 */
import { IPlatform } from '@/framework/frame/IPlatform';
import type { JsonRecord } from '@/model/wire/json';
import { guestIdentity } from './guestIdentities';
import type { PlatformAdapter } from './PlatformAdapter';

/** A plain browser, where the device is a test identity. */
export class PlatformWeb extends IPlatform implements PlatformAdapter {
  readonly unzipFile = () => false;
  readonly checkNetworkInfo = () => '';

  getNativeDeviceInfo(callback: (device: JsonRecord) => void): void {
    const { deviceId } = guestIdentity();
    // Runs before this method returns, whereas a phone calls back on the host's reply.
    callback({
      deviceId,
      packageVersion: '',
      packageName: '',
      country: 'CN',
      deviceBrand: 'Web',
      deviceSystemVersion: '',
    });
  }

  copyText(text: string): void {
    if (!globalThis.isSecureContext) return;
    // Without a clipboard, `?.` skips the whole chain, `catch` included.
    navigator.clipboard?.writeText(text).catch((error) => console.warn('Could not copy', error));
  }
}
