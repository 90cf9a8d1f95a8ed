/** What the notices of this part of the game carry. */
import type { PackGroup } from '@/net/api/shop';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_Passes_GETREWARD_FREE: undefined;
    APP_Passes_GETREWARD_BATTLE: undefined;
    APP_Passes_UPDATE: undefined;
    APP_Passes_BUYSUC: PackGroup | undefined;
  }
}
