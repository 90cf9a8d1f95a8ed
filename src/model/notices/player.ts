import type { PlayerImStatusNotifyResp } from '@/net/proto/ludo';
import { named } from '../named';

/** The seats of a match. */
export const playerNotices = named(
  'APP_PLAYER_PLAY_GIFT',
  'APP_PLAYER_GIFT_ICON',
  'APP_PLAYER_VOICE_CHAT',
  'APP_PLAYER_UPDATE_AVATAR',
);

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    /** The seats are the server's. */
    APP_PLAYER_PLAY_GIFT: { fromSeat: number; targetSeat: number; id: number | string };
    /** `cs` is a client seat. */
    APP_PLAYER_GIFT_ICON: { cs: number; id: number | string };
    APP_PLAYER_VOICE_CHAT: PlayerImStatusNotifyResp;
    APP_PLAYER_UPDATE_AVATAR: undefined;
  }
}
