/** What the notices of this part of the game carry. */

import type { PopupMessage, TaskProgressPopup } from '@/model/records/popupMessages';
import type { OnlineChest } from '@/net/api/rewards';
import type { PackGroup } from '@/net/api/shop';
import type { PayProcessReport } from '@/platform/bridge/protocol';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    /** What to do once the leaderboards have been announced. */
    APP_HOME_RANKUNLOCK: () => void;
    APP_HOME_POPUPMSGNOTIFY: PopupMessage;
    /** The level packs still on sale, if any. */
    APP_HOME_SHOPGIFTGRADEBUYSUC: PackGroup | undefined;
    /** The rank packs still on sale, if any. */
    APP_HOME_SHOPGIFTDANBUYSUC: PackGroup | undefined;
    APP_HOME_ONREVEIVETASKREWARD: { taskId: number | string };
    APP_HOME_REFRESHTASKMINI: TaskProgressPopup | undefined;
    APP_HOME_REFRESHONLINE: OnlineChest;
    APP_HOME_UPDATEPAYMENT: PayProcessReport;
  }
}
