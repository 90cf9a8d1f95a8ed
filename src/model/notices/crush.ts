import type { MatchMsgNotifyResp } from '@/net/proto/ludo';
import { named } from '../named';

/** Paid matches with hosts. */
export const crushNotices = named(
  'APP_CRUSH_OPEN',
  'APP_CRUSH_QUERYANCHORLIST',
  'APP_CRUSH_INVITE_ANCHOR_PLAY',
  'APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL',
  'APP_CRUSH_MATCHING_SUC_NOTIFY',
);

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_CRUSH_OPEN: undefined;
    APP_CRUSH_QUERYANCHORLIST: { pageNum: number; pageSize: number };
    APP_CRUSH_INVITE_ANCHOR_PLAY: { anchorUserId: number | string };
    APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL: undefined;
    APP_CRUSH_MATCHING_SUC_NOTIFY: MatchMsgNotifyResp;
  }
}
