/*
 * Builds one table of string constants, grouped by feature, that senders and handlers share so
 * that both spell a notice the same way. Most entries come from `named`, where key and value are
 * equal; `Home` and `Collect` also spread hand-written entries whose value differs from the key,
 * so code must go through the table and not retype the key. The types below the table read its
 * values back and merge them into `NoticeNames`, so a new entry is declared to the type checker by
 * being added here. That step exists only at compile time; at run time there is just the plain
 * object.
 */
import type { GoodsType, HallPageType } from './EnumLocator';
import type { ConversationParams } from './records/chatRecords';

/** Constants whose values are their own names. */
export function named<const Name extends string>(...names: Name[]): { readonly [N in Name]: N } {
  // `Object.fromEntries` is typed with plain string keys, so the cast puts the literal types back;
  // the compiler does not check it against the mapping. For example, `named('APP_CHAT_NOTIFY')`
  // gives `{ APP_CHAT_NOTIFY: 'APP_CHAT_NOTIFY' }`, with that exact string as the value's type,
  // because the `const` type parameter keeps the arguments from widening. A name given twice ends
  // up as one entry, without an error.
  return Object.fromEntries(names.map((name) => [name, name])) as { [N in Name]: N };
}

/**
 * The names of the notices that go through the facade. What each carries, if anything, is in its owner's `payloads.ts`,
 * unless it passes a server message on.
 */
export const Notices = {
  /** The start of the app. */
  Main: named('APP_MAIN_INIT'),
  /** Sign-in. */
  Login: named(
    'APP_LOGIN_RESP',
    'APP_LOGIN_RECONNECTED',
    'APP_LOGIN_AROUSE',
    'APP_LOGIN_HTTP_LOGIN_NATIVE_BIND',
    'APP_LOGIN_HTTP_LOGIN_NATIVE',
  ),
  /** The hall's shell. */
  Hall: named(
    'APP_HALL_LOGIN_RESP',
    'APP_HALL_FACEBOOK',
    'APP_HALL_FOOTING_CHANGE',
    'APP_HALL_ON_CHAT_MSG',
    'APP_HALL_ON_CHAT_MSG_UPDATE',
    'APP_HALL_ON_CHAT_MSG_UPDATE_LIST',
    'APP_HALL_UPDATE_REDPOINT',
    'APP_HALL_SHOP_FREETIP',
    'APP_HALL_GUIDEPLAYRECOMMEND',
    'APP_HALL_CHATMINI',
    'APP_HALL_ALMS_VERIFICATION',
  ),
  /** Mode selection. */
  Schema: named(
    'APP_SCHEMA_MATCHING',
    'AUTO_JUMP',
    'JUMP_TO_BLITZ_2',
    'JUMP_TO_BLITZ_4',
    'JUMP_TO_CLASSIC_2',
    'JUMP_TO_CLASSIC_4',
    'JUMP_TO_GOLD_RUSH',
    'JUMP_TO_MAGIC',
  ),
  /** The hall's home page. */
  Home: {
    ...named(
      'APP_HOME_AVATAR_UPDATE',
      'APP_HOME_UPDATERANKUNLOCKSTATUS',
      'APP_HOME_POPUPMSGNOTIFY',
      'APP_HOME_ONLINEREWARDREADY',
      'APP_HOME_SHOPGIFTGRADEBUYSUC',
      'APP_HOME_SHOPGIFTDANBUYSUC',
      'APP_HOME_ONREVEIVETASKREWARD',
      'APP_HOME_REFRESHTASKMINI',
      'APP_HOME_REFRESHONLINE',
      'APP_HOME_UPDATEPAYMENT',
    ),
    APP_HOME_ACTIVITY_SIGN: 'APP_HALL_ACTIVITY_SIGN',
    APP_HOME_RANKUNLOCKANI: 'APP_HOME_RANKUNLOCK',
    APP_HOME_VIPBUYSUC: ' APP_HOME_VIPBUYSUC',
    APP_HOME_UPDATESHOPFREE: ' APP_HOME_UPDATESHOPFREE',
  },
  /** The seats of a match. */
  Player: named('APP_PLAYER_PLAY_GIFT', 'APP_PLAYER_GIFT_ICON', 'APP_PLAYER_VOICE_CHAT', 'APP_PLAYER_UPDATE_AVATAR'),
  /** The match screen. */
  Ludo: named('APP_LUDO_VOICE_STATUS', 'APP_LUDO_LANGUAGE', 'APP_LUDO_QUIT_ROOM', 'APP_LUDO_FIRST_THROW_DICE'),
  /** The battle pass. */
  Passes: named('APP_Passes_GETREWARD_FREE', 'APP_Passes_GETREWARD_BATTLE', 'APP_Passes_UPDATE', 'APP_Passes_BUYSUC'),
  /** The collection. */
  Collect: {
    ...named('APP_Collect_SendGiftStart', 'APP_Collect_SendGiftSuc', 'APP_Collect_WornChanged'),
    APP_Collect_PropChangeNotify: 'APP_COLLECT_PROP_CHANGE_RESP',
  },
  /** Leaderboards. */
  Rank: named('APP_Rank_ResultNotify'),
  /** Ranked matches. */
  RankMatch: named(
    'APP_RankMatch_Test',
    'APP_RankMatch_StartMatching',
    'APP_RankMatch_CancelMatching',
    'APP_RankMatch_OpenRankMatchChest',
    'APP_RankMatch_RefreshInfo',
  ),
  /** Private and VIP rooms. */
  Room: named(
    'APP_ROOM_ENTER_ROOM_RESP',
    'APP_ROOM_READY_STATUS_RESP',
    'APP_ROOM_GAME_PLAYER_DATA_RESP',
    'APP_ROOM_BUY_VIP_CALLBACK',
    'APP_ROOM_UPDATE_LIST',
    'APP_ROOM_VOICE_USING',
    'APP_ROOM_KICKEDOUTROOM',
    'APP_ROOM_SETTLEMENTQUIT',
  ),
  /** The online match; most of these carry one server message. */
  Game: named(
    'APP_GAME_REQ_ENTER_ROOM',
    'APP_GAME_RESP_ENTER_ROOM',
    'APP_GAME_RECONNECT',
    'APP_GAME_ENTER_ROOM_RESP',
    'APP_GAME_CONF_RESP',
    'APP_GAME_STATUS_NOTIFY_RESP',
    'APP_GAME_ROOM_DATA_RESP',
    'APP_GAME_ROOM_DATA_NOTIFY_RESP',
    'APP_OBSTACLES_NOTIFY_RESP',
    'APP_PLAYER_ROUND_STATUS_NOTIFY_RESP',
    'APP_THROW_DICE_NOTIFY_RESP',
    'APP_RE_THROW_DICE_RESP',
    'APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP',
    'APP_MOVE_CHESS_NOTIFY_RESP',
    'APP_CHESS_DATA_NOTIFY_RESP',
    'APP_PLAYER_STATUS_NOTIFY_RESP',
    'APP_GAME_RESULT_NOTIFY_RESP',
    'APP_GAME_MATCH_MSG_NOTIFY_RESP',
    'APP_GAME_CHAT_MESSAGE_RESP',
    'APP_GAME_REMATCH_NOTIFY_RESP',
    'APP_GAME_RECAPITAL_NOTIFY_RESP',
    'APP_GAME_EXTRA_EARN_NOTIFY_RESP',
    'APP_GAME_IN_GAME_CAPITAL_NOTIFY_RESP',
    'APP_GAME_MULTIPLIER_NOTIFY_RESP',
    'APP_GAME_PREDICT_THROW_DICE_NOTIFY_RESP',
    'APP_GAME_CARD_EVENT_DATA_NOTIFY_RESP',
    'APP_GAME_CARD_EVENT_TRIGGER_NOTIFY_RESP',
    'APP_GAME_RACE_ROOM_TRUSTED_ROUNDS_NOTIFY_RESP',
    'APP_GAME_SETTLE_LIKE_NOTIFY',
  ),
  Friends: named(
    'APP_FRIENDS_INVITING_MESSAGE_IN',
    'APP_FRIENDS_LIST_UPDATE',
    'APP_FRIENDS_LIST_REFUSE_ADD',
    'APP_FRIENDS_LIST_AGREE_ADD',
    'APP_FRIENDS_LIST_ADD_REQUEST',
    'APP_FRIENDS_PAGE_CHATPAGE',
    'APP_FRIENDS_LIST_VIRTUAL_UPDATE',
    'APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE',
  ),
  /** Effects on the match screen, and the language switch. */
  Event: named(
    'APP_OTHER_SURPRISED_TRICK_EVENT',
    'APP_OTHER_GAME_START_TRICK_EVENT',
    'APP_CLOSE_CHOOSE_EVENT',
    'APP_CLOSE_BREATHING_ANIMATION_EVENT',
    'APP_HIDE_PIECE_LIGHT_ANIMATION_EVENT',
    'APP_PROMPT_GIVE_DICE_EVENT',
    'APP_PLAYER_RESET_TOUZI_ANIMATION_EVENT',
    'CHANGE_LANGUAGE',
  ),
  /** The event cards on the board. */
  RoundEvent: named(
    'APP_ROUND_EVENT_CREATE',
    'APP_ROUND_EVENT_TRIGGERED',
    'APP_ROUND_EVENT_TRIGGERED_CHESS',
    'APP_ROUND_EVENT_REMOVE',
    'APP_ROUND_EVENT_REFRESH',
    'APP_ROUND_EVENT_SHOW',
  ),
  Shop: named('APP_UPDATE_SHOP_FREETIP', 'APP_UPDATE_SHOP_EGGINFOACTIVE'),
  /** Tournaments. */
  Race: named(
    'APP_RACE_REQ_ENTER_ROOM',
    'APP_RACE_RESP_ENTER_ROOM',
    'APP_RACE_RESP_QUIT_ROOM',
    'APP_RACE_PLAYER_ENTER_ROOM',
    'APP_RACE_PLAYER_LEAVE_ROOM',
    'APP_RACE_ROOM_UPDATE_STATUS',
    'APP_RACE_REQ_LEAVE_ROOM',
    'APP_RACE_BRACKET_INFO_NOTIFY',
    'APP_RACE_ROOM_GAME_START_NOTIFY',
    'APP_RACE_OPEN_COMPLETE_ROOM',
    'APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY',
  ),
  /** Paid matches with hosts. */
  Crush: named(
    'APP_CRUSH_OPEN',
    'APP_CRUSH_QUERYANCHORLIST',
    'APP_CRUSH_INVITE_ANCHOR_PLAY',
    'APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL',
    'APP_CRUSH_MATCHING_SUC_NOTIFY',
  ),
  Chat: named('APP_CHAT_NOTIFY'),
} as const;

/**
 * A union of the group objects' types, one member for each feature. It still holds whole groups;
 * `Names` takes the strings out of them.
 */
type Groups = (typeof Notices)[keyof typeof Notices];
/**
 * The condition is true for whatever it is given and is there to make the type distribute, so that
 * each group of the union is handled alone. Without it, `keyof` would see the union as a whole and
 * yield just the keys that all groups have in common, which is none, and the result would be
 * `never`. It gathers values and not keys: `APP_HOME_RANKUNLOCKANI` contributes
 * 'APP_HOME_RANKUNLOCK'.
 */
type Names<Group> = Group extends unknown ? Group[keyof Group] & string : never;

/**
 * This adds to the interface that the framework module declares and does not replace it, so the
 * framework need not import the app's names. The path has to resolve to that same module for the
 * two declarations to merge.
 */
declare module '@/framework/mvc/Notification' {
  // The names are the record's keys, and `true` only fills the value side. This depends on the
  // table keeping its literal types: if a single value widened to `string`, the union would
  // collapse to `string` and any text at all would become a key, so misspelt names would no longer
  // stand out. `as const` on the table guards the hand-written entries against that.
  interface NoticeNames extends Record<Names<Groups>, true> {}
}

/** What `APP_HALL_FOOTING_CHANGE` carries. */
export interface HallPageChange {
  /**
   * The one field a sender must give; a receiver has to allow for the others being undefined. It
   * holds a string such as 'Shop', not a numeric index like the model's `ShopPageIndex`.
   */
  pageEnum: HallPageType;
  page?: number;
  /** The shop's tab. */
  type?: GoodsType;
  /** The part of the friends page to open. */
  pageSub?: number;
  params?: ConversationParams;
}
