/** What the notices and events of this part of the game carry. */
import type { CollectType } from '@/model/EnumLocator';
import type { PropChangeNotifyResp } from '@/model/wire/ludo';
import type { PackGroup } from '@/net/api/shop';

/** One fragment on its way to a friend. Its start and its success are told with the same object. */
export interface FragmentGift {
  /** The item's id, not its fragment's. */
  readonly propId: number;
}

/** An item has been put on, or has come back because the server refused another. */
export interface WornChange {
  propClass: CollectType;
  propId: number;
}

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_Collect_SendGiftStart: FragmentGift;
    APP_Collect_SendGiftSuc: FragmentGift;
    APP_Collect_WornChanged: WornChange;
    APP_COLLECT_PROP_CHANGE_RESP: PropChangeNotifyResp;

    APP_Passes_BUYSUC: PackGroup | undefined;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    DiceGameResult: [];
    GoldRushAlmsUpdate: [data: { receiveTimes: number; totalReceiveTimes?: number }];
  }
}
