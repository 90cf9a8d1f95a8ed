/** What the notices and events of this part of the game carry. */
import type { HallPageChange } from '@/model/Notices';
import type { ChatMsg } from '@/model/records/chatRecords';
import type { PopupMessage, TaskProgressPopup } from '@/model/records/popupMessages';
import type { OnlineChest } from '@/net/api/rewards';
import type { PackGroup } from '@/net/api/shop';
import type { PayProcessReport } from '@/platform/bridge/protocol';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_HALL_FOOTING_CHANGE: HallPageChange;
    APP_HALL_ON_CHAT_MSG: ChatMsg[];
    APP_HALL_ON_CHAT_MSG_UPDATE: ChatMsg;
    APP_HALL_CHATMINI: { type: number; msg: ChatMsg };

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

    /** The entrance id. */
    APP_SCHEMA_MATCHING: number;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    DAILY_MATCH_CLOSE: [];
  }
}
