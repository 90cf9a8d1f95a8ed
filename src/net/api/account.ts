/*
 * Declares the reply shapes for start-up and sign-in and ties them to their paths in `accountApi`.
 * Each exported shape shares its name with the type derived from it, so the check and the type
 * change together. `Api.ts` spreads `accountApi` into the table of all paths, and `readEnvelope`
 * there narrows a reply's data with the shape found by its path.
 */
import { PlayerRank } from '@/model/records/players';
import {
  anything,
  dictionary,
  each,
  flag,
  id,
  ifSent,
  list,
  maybe,
  needed,
  number,
  numeric,
  partial,
  record,
  type Shaped,
  text,
} from '@/model/wire/shapes';
import { type Empty, post, type Stamped } from './common';

/**
 * Without `level` or `nextExp` there is no progress at all, while a missing `experience` is 0. A
 * sent 0 does count as a value.
 */
export const LevelProgress = record({
  level: needed(number),
  experience: number,
  nextExp: needed(number),
});
export type LevelProgress = Shaped<typeof LevelProgress>;

/**
 * The numbers go out as the `type` of a client report, so they must stay what the server expects.
 */
export enum ClientReport {
  Launch = 0,
  /** The player has gone to the community. */
  Community = 2,
}

/** Each field counts by itself. */
export const Capital = partial({ level: number, experience: number, nextExp: number, coin: number, diamond: number });
/**
 * A field that is missing or unreadable is absent, not 0: `{ coin: '50', level: null }` reads as
 * `{ coin: 50 }`.
 */
export type Capital = Shaped<typeof Capital>;

/** What it does not carry keeps its value in the player's record. */
export const LoginReply = record({
  userId: needed(id),
  token: needed(text),
  /** Empty or "guest" for a guest, else the social channel. */
  accountType: text,
  /** 1 when this login created the account. */
  isRegister: number,
  gender: number,
  ...each(['coin', 'diamond', 'level', 'experience', 'nextExp', 'presetAvatar'], ifSent(number)),
  ...each(['nickname', 'avatar', 'facebookAvatar', 'country'], ifSent(text)),
  /** Above 0 for a promoter. */
  promoter: ifSent(number),
  extraInfo: maybe(record({ frameId: number, doubleExpLeftSeconds: number, vipType: number, playerRank: PlayerRank })),
});
/**
 * The `ifSent` fields tell two cases apart: `coin: null` reads as 0, but without `coin` the key is
 * absent. Without a `userId` or `token` the whole reply is nothing.
 */
export type LoginReply = Shaped<typeof LoginReply>;

export interface SocialCredentials {
  unionid?: string;
  accessToken?: string;
  authorizationCode?: string;
  channel: string;
}

export const UpdateInfo = record({
  forceUpdate: flag,
  needUpdate: flag,
  updateTitle: maybe(text),
  updateContext: maybe(text),
});
export type UpdateInfo = Shaped<typeof UpdateInfo>;

/**
 * Both fields fall back to 0, so in a list an empty record stays as 0 and 0, and only entries that
 * are no records are dropped.
 */
export const GamePlay = record({ gameType: number, gameMode: number });
export type GamePlay = Shaped<typeof GamePlay>;

/**
 * A list that is not sent is absent, while one with only bad entries is there but empty.
 */
export const RecommendGamePlayMap = partial({
  afterNovice: list(GamePlay),
  forcedExit: list(GamePlay),
  general: list(GamePlay),
});
export type RecommendGamePlayMap = Shaped<typeof RecommendGamePlayMap>;

const RefreshSwitch = partial({ obtainSwitchFlag: number, updateRoomTimeBase: number });

/**
 * The `numeric` fields keep the form they came in, so '5' stays a text and a strict comparison
 * with 5 fails. `goldRushEntranceCfgMap` is absent unless sent as a record, and then has all three
 * dictionaries, empty where missing.
 */
export const DefaultInitConfig = partial({
  recommendGamePlayMap: RecommendGamePlayMap,
  goldRushEntranceCfgMap: record(
    each(['entranceCfgBets', 'entranceCfgEntranceFee', 'entranceCfgLimitFee'], dictionary(anything)),
  ),
  goldRushOpenEntrance: number,
  goldRushUnlockLevel: numeric,
  gameMode: numeric,
  entranceNum: numeric,
  livelyMarqueePullInterval: numeric,
  newPlayerEntranceIdList: list(text),
  obtainChatRoomConfig: RefreshSwitch,
  obtainPublicChatConfig: RefreshSwitch,
  crushCfgInfo: partial({
    crushLevelLimit: number,
    crushViewOpen: flag,
    ...each(['inviteDiamond', 'inviteDiamondDiscount', 'voiceCoin'], text),
  }),
});
export type DefaultInitConfig = Shaped<typeof DefaultInitConfig>;

/**
 * One object under two keys: the lookup in `Api.ts` goes by path, so both keys must mean the same
 * call.
 */
const clientReport = post('/index/client').changes<Stamped & { device: string; type: ClientReport }>();

/** Start-up, signing in and what a session preloads. */
export const accountApi = {
  ServerTime: post('/support/bizCfg/getTime').takes<undefined>().gives(number),
  capital: post('/user/profile/capital').takes<Empty>().gives(Capital),
  getDefaultInitConfig: post('/support/bizCfg/getDefaultInitConfig').takes<undefined>().gives(DefaultInitConfig),
  /** It has two names. */
  Client: clientReport,
  client: clientReport,
  AccountExist: post('/index/accountExist').takes<Empty>().gives(flag),
  TokenLogin: post('/authz/login/autoLogin').takes<{ device?: string }>().gives(LoginReply),
  GuestLogin: post('/authz/login/guestLogin')
    .changes<{ account: string; password: string; device?: string }>()
    .gives(LoginReply),
  ThirdLogin: post('/authz/login/loginByApp').changes<SocialCredentials & { device?: string }>().gives(LoginReply),
  BindThirdApp: post('/authz/login/bindThirdApp').trades<SocialCredentials & { device?: string }>().gives(LoginReply),
  Logout: post('/authz/logout').changes<Empty>(),
  DelAccount: post('/authz/delAccount').changes<Empty>(),
  fcmTokenReport: post('/user/profile/fcmTokenReport').changes<{ fcmToken: string }>(),
  versionComparision: post('/support/bizCfg/versionComparison').takes<undefined>().gives(UpdateInfo),
};
