import { GameMatchingMode } from '../EnumLocator';
import type { PlayerEquipInfo, PlayerGameData } from '../wire/ludo';
import type { PlayerRank } from './players';

/** The login reply replaces this whole. */
export interface UserExtraInfo {
  /** 0 without a membership. */
  vipType: number;
  doubleExpLeftSeconds: number | string;
  framePropId?: string;
  frameId?: number | string;
  playerRank: PlayerRank;
}

/** The signed-in player. Screens bind to it under the tag `USER`. */
export class UserRecord {
  userId = '';
  avatar = '';
  /** The preset portrait's id; 0 means `avatar`. */
  locally = 0;
  frame = 0;
  /** Preferred to `avatar` when there is one. */
  facebookAvatar = '';
  gender = 0;
  nickname = '';
  level = 1;
  country = '';
  experience = 0;
  nextExp = 1;
  /** `experience` as a whole percentage of `nextExp`. */
  progressExp = '0';
  promoter = 0;
  inviter = '';
  extraInfo: UserExtraInfo = {
    vipType: 0,
    doubleExpLeftSeconds: '0',
    framePropId: '',
    playerRank: { currentPoints: 0, rankCode: 1, subRank: 5 },
  };
  diceEquip = 0;
  chessEquip = 0;
  chessboardEquip = 0;
  /** 1 for a host. */
  isAnchor = 0;
  /** 1 for a host of paid matches. */
  isCrush = 0;
}

/** The value for `progressExp`. A level with nothing to reach counts as empty. */
export function progressOf({ experience, nextExp }: Pick<UserRecord, 'experience' | 'nextExp'>): string {
  return String(nextExp > 0 ? Math.round((100 * experience) / nextExp) : 0);
}

/** One seat of the current match. An empty seat has empty texts. */
export interface SeatInfo
  extends Pick<
    PlayerGameData,
    'rank' | 'sysTrusted' | 'reThrowPrice' | 'leftReThrowDiceNum' | 'trustedRounds' | 'diceNum'
  > {
  userId: string;
  nickName: string;
  /** The server's seat number. */
  sitNo: number;
  avatar: string;
  curGift: string;
  /** A `VoiceStatus`. */
  imStatus: number;
  equip: PlayerEquipInfo;
  /** These three are known only of a room that waits: 1 when ready, the room's owner, 1 for a locked seat. */
  readyStatus?: number;
  isMaster?: boolean;
  lockStatus?: number;
}

/** Whether a list of rooms refreshes by itself (1), and its base interval in seconds. */
export interface RefreshConfig {
  obtainSwitchFlag: number;
  updateRoomTimeBase: number;
}

/** The server's defaults, fetched once after the first sign-in. Until then these hold. */
export class DefaultInitConfig {
  inited = false;
  gameMode = GameMatchingMode.QUICK;
  entranceNum = 2;
  goldRushUnlockLevel = 5;
  /** 0: two and four players. 1: two only. Otherwise four only. */
  goldRushOpenEntrance = 0;
  goldRushEntranceCfgMap: object = { entranceCfgBets: {}, entranceCfgEntranceFee: {}, entranceCfgLimitFee: {} };
  newPlayerEntranceIdList = ['10001', '10001', '11001'];
  /** Seconds. */
  livelyMarqueePullInterval = 600;
  obtainChatRoomConfig: RefreshConfig = { obtainSwitchFlag: 0, updateRoomTimeBase: 5 };
  obtainPublicChatConfig: RefreshConfig = { obtainSwitchFlag: 0, updateRoomTimeBase: 5 };
  crushCfgInfo = {
    crushLevelLimit: 1,
    crushViewOpen: false,
    inviteDiamond: '0',
    /** A percentage. */
    inviteDiamondDiscount: '0',
    voiceCoin: '0',
  };
}
