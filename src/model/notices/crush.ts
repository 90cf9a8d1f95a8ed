import { named } from './named';

/** Paid matches with hosts. */
export const crushNotices = named(
  'APP_CRUSH_OPEN',
  'APP_CRUSH_QUERYANCHORLIST',
  'APP_CRUSH_INVITE_ANCHOR_PLAY',
  'APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL',
  'APP_CRUSH_MATCHING_SUC_NOTIFY',
);
