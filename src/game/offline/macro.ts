import { settingIsOn } from '@/framework/settings';

/** Build settings that offer further variations in pass-and-play. Both are off unless set. */
export const macro = {
  get OFFLINE_COMPOUND(): boolean {
    return settingIsOn('OFFLINE_COMPOUND');
  },
  get OFFLINE_ARROW(): boolean {
    return settingIsOn('OFFLINE_ARROW');
  },
};
