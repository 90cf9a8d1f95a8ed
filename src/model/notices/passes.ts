import type { PackGroup } from '@/net/api/shop';
import { named } from '../named';

/** The battle pass. */
export const passesNotices = named(
  'APP_Passes_GETREWARD_FREE',
  'APP_Passes_GETREWARD_BATTLE',
  'APP_Passes_UPDATE',
  'APP_Passes_BUYSUC',
);

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_Passes_GETREWARD_FREE: undefined;
    APP_Passes_GETREWARD_BATTLE: undefined;
    APP_Passes_UPDATE: undefined;
    APP_Passes_BUYSUC: PackGroup | undefined;
  }
}
