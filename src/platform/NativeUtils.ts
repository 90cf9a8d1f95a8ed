import { General } from './bridge/General';

/** The phone, as the features see it: `NativeUtils.General.mobileVibrator(10)`. */
export const NativeUtils = { General } as const;
