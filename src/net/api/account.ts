import type { Call, Empty, Id, Numeric, Stamped } from './common';

export interface PlayerRank {
  rankCode: number;
  subRank: number;
  currentPoints: number;
}

export interface ExtraInfo {
  frameId: number;
  doubleExpLeftSeconds: number;
  vipType: number;
  playerRank: PlayerRank;
}

export interface LevelProgress {
  level: number;
  experience: number;
  nextExp: number;
}

export interface Capital extends LevelProgress {
  coin: number;
  diamond: number;
}

export interface LoginReply extends Capital {
  userId: Id;
  token: string;
  /** Empty or "guest" for a guest, else the social channel. */
  accountType: string;
  /** 1 when this login created the account. */
  isRegister: number;
  nickname: string;
  avatar: string;
  facebookAvatar?: string;
  presetAvatar: number;
  gender: number;
  country: string;
  /** Above 0 for a promoter. */
  promoter?: number;
  extraInfo: ExtraInfo;
}

export interface SocialCredentials {
  unionid?: string;
  accessToken?: string;
  authorizationCode?: string;
  channel: string;
}

export interface UpdateInfo {
  forceUpdate: boolean;
  needUpdate: boolean;
  updateTitle?: string;
  updateContext?: string;
}

export interface GamePlay {
  gameType: number;
  gameMode: number;
}

export interface RecommendGamePlayMap {
  afterNovice?: GamePlay[];
  forcedExit?: GamePlay[];
  general?: GamePlay[];
}

export interface RefreshSwitch {
  obtainSwitchFlag: number;
  updateRoomTimeBase: number;
}

export interface CrushCfgInfo {
  crushLevelLimit: number;
  crushViewOpen: boolean;
  inviteDiamond: string;
  inviteDiamondDiscount: string;
  voiceCoin: string;
}

export interface DefaultInitConfig {
  recommendGamePlayMap?: RecommendGamePlayMap;
  goldRushEntranceCfgMap?: Record<
    'entranceCfgBets' | 'entranceCfgEntranceFee' | 'entranceCfgLimitFee',
    Record<string, unknown>
  >;
  goldRushOpenEntrance?: number;
  goldRushUnlockLevel?: Numeric;
  gameMode?: Numeric;
  entranceNum?: Numeric;
  livelyMarqueePullInterval?: Numeric;
  newPlayerEntranceIdList?: string[];
  obtainChatRoomConfig?: RefreshSwitch;
  obtainPublicChatConfig?: RefreshSwitch;
  crushCfgInfo?: CrushCfgInfo;
}

/** Start-up, signing in and what a session preloads. */
export interface AccountApi {
  '/support/bizCfg/getTime': Call<undefined, number>;
  '/user/profile/capital': Call<Empty, Capital>;
  '/support/bizCfg/getDefaultInitConfig': Call<undefined, DefaultInitConfig>;
  '/index/client': Call<Stamped & { device: string; type: number }>;
  '/index/accountExist': Call<Empty, boolean>;
  '/authz/login/autoLogin': Call<{ device?: string }, LoginReply>;
  '/authz/login/guestLogin': Call<{ account: string; password: string; device?: string }, LoginReply>;
  '/authz/login/loginByApp': Call<SocialCredentials & { device?: string }, LoginReply>;
  '/authz/login/bindThirdApp': Call<SocialCredentials & { device?: string }, LoginReply>;
  '/authz/logout': Call<Empty>;
  '/authz/delAccount': Call<Empty>;
  '/user/profile/fcmTokenReport': Call<{ fcmToken: string }>;
  '/support/bizCfg/versionComparison': Call<undefined, UpdateInfo>;
}
