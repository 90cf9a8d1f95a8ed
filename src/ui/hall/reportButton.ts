import { NativeUtils } from '@/platform/NativeUtils';

/** Tells the analytics which of the hall's controls was pressed. */
export function reportButton(name: string, event = `home_${name}`): void {
  NativeUtils.General.analytics({ home_page_btn: name }, event);
}
