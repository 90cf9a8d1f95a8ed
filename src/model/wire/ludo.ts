// Generated from ludo.proto by `npm run proto`. Do not edit.

export const MsgId = {
  Echo: 0,
  Login: 1,
  HeartBeat: 2,
  GameConf: 3,
  ThrowDice: 4,
  ThrowDiceNotify: 5,
  ReThrowDice: 6,
  ChooseChess: 7,
  MoveableChessListNotify: 8,
  MoveChessNotify: 9,
  GameRoomDataNotify: 10,
  GameStatusNotify: 11,
  PlayerRoundStatusNotify: 12,
  GameResultNotify: 13,
  PlayerEnterRoomNotify: 14,
  QuitGame: 15,
  PlayerStatusNotify: 16,
  OutGameNotify: 17,
  CancelTrust: 18,
  EnterRoom: 19,
  GameRoomData: 20,
  ChessDataNotify: 21,
  ObstaclesNotify: 22,
  MatchMsgNotify: 23,
  PlayerSurrenders: 24,
  GameRoomChat: 25,
  GameRoomChatNotify: 26,
  CapitalChangeNotify: 27,
  DispatchOrderPushNotify: 28,
  SendGiftNotify: 29,
  UnlockIm: 30,
  SwitchImStatus: 31,
  PlayerImStatusNotify: 32,
  PropChangeNotify: 33,
  GameReadyStatusNotify: 34,
  GameRoomPlayerDataNotify: 35,
  AddFriendNotify: 36,
  InviteGame: 37,
  InviteGameNotify: 38,
  GameRoomPlayerData: 39,
  RewardReceivedMsgNotify: 40,
  PopupMsgNotify: 41,
  LevelUpgradeNotify: 42,
  KickedOutRoomNotify: 43,
  RedPointMsgNotify: 44,
  CompleteConversionEventMsgNotify: 45,
  EventCommonNotify: 46,
  RematchActionNotify: 47,
  Chat: 48,
  ChatNotify: 49,
  PullOfflineMessages: 50,
  PullOfflineMessagesNotify: 51,
  ExtraEarnNotify: 52,
  MarqueeNotify: 53,
  MultiplierNotify: 54,
  InGameCapitalNotify: 55,
  RefuseReplenish: 56,
  PredictThrowDiceNotify: 57,
  CardEventTriggerNotify: 58,
  CardEventDataNotify: 59,
  GetHallRecentMessages: 60,
  GetHallRecentMessagesNotify: 61,
  AnchorWishlistNotify: 62,
  ImMsgNotify: 100,
  FriendStatusNotify: 101,
  FriendStatusSubscribe: 102,
  TourEnterRoom: 1001,
  TourRoomDataNotify: 1002,
  TourRoomPlayerInNotify: 1003,
  TourRoomPlayerQuitNotify: 1004,
  TourRoomTransferStatusNotify: 1005,
  TourRoomQuitGame: 1006,
  TourInviteGame: 1007,
  TourRoomGameStartNotify: 1008,
  InviteTourNotify: 1009,
  TourRoomBracketInfoNotify: 1010,
  TourRoomTrustedRoundsNotify: 1011,
  SettleLikeUser: 1012,
  SettleLikeNotify: 1013,
  TourRoomBattleGameDataNotify: 1014,
  TourRoomPlayerGameEndNotify: 1015,
  BuyBattlePassMsgNotify: 4443,
} as const;
export type MsgId = (typeof MsgId)[keyof typeof MsgId];

export const ErrCode = {
  SUCC: 0,
  FAIL: 1,
  LOGIN_FAIL_NO_ROOM: 2,
  RETHROW_FAIL_NO_NUM: 3,
  NO_COIN: 4,
  NO_DIAMOND: 5,
} as const;
export type ErrCode = keyof typeof ErrCode;

export const LeftType = {
  NONE: 0,
  QUIT: 1,
  OFFLINE: 2,
  FINISHED: 3,
} as const;
export type LeftType = keyof typeof LeftType;

export const ChessMoveType = {
  NORMAL: 0,
  BE_HITTED: 1,
  EXIT_NEST: 2,
  TELEPORT: 3,
} as const;
export type ChessMoveType = keyof typeof ChessMoveType;

export const Buf = {
  DOUBLE_DICE: 0,
} as const;
export type Buf = keyof typeof Buf;

/** A colour's number is also its seat's. */
export const Color = {
  RED: 0,
  GREEN: 1,
  YELLOW: 2,
  BLUE: 3,
} as const;
export type Color = keyof typeof Color;

export const GameStatus = {
  WAITING: 0,
  GAMING: 1,
  SETTLING: 2,
  SETTLED: 3,
  END: 4,
} as const;
export type GameStatus = keyof typeof GameStatus;

export const TournamentTransferStatusEnum = {
  RECRUITING: 1,
  READY_TO_START: 2,
  RUNNING_GROUP: 3,
  READY_FINAL: 4,
  RUNNING_FINAL: 5,
  COMPLETED: 6,
  DISMISSED: -1,
} as const;
export type TournamentTransferStatusEnum = keyof typeof TournamentTransferStatusEnum;

export const PlayerRoundStatus = {
  THROW_DICE_START: 0,
  THROW_DICE_END: 1,
  RETHROW_DICE_START: 2,
  RETHROW_DICE_END: 3,
  CHOSSE_CHESS_START: 4,
  CHOSSE_CHESS_END: 5,
  MOVE_CHESS_START: 6,
  MOVE_CHESS_END: 7,
} as const;
export type PlayerRoundStatus = keyof typeof PlayerRoundStatus;

export const OutReason = {
  LOGIN_OTHER: 0,
  SERVER_MAINTAIN: 1,
  PLAYER_SURRENDERS: 2,
} as const;
export type OutReason = keyof typeof OutReason;

export const GameMode = {
  M_NORMAL: 0,
  M_QUICK: 2,
  M_BLEED: 4,
  M_MAGIC: 5,
} as const;
export type GameMode = keyof typeof GameMode;

export const GameType = {
  T_NORMAL: 0,
  T_HEARTBEAT: 1,
  T_VIP: 2,
  T_PRIVATE: 3,
  T_RANK: 4,
  T_GOLD_RUSH: 5,
  T_TOURNAMENT: 6,
} as const;
export type GameType = keyof typeof GameType;

export const ImStatus = {
  I_INACTIVE: 0,
  I_USE: 1,
  I_OFF: 2,
} as const;
export type ImStatus = keyof typeof ImStatus;

export const CommonNotifyEvent = {
  ONLINE_REALTIME_AVAILABLE: 0,
  USER_BANKRUPTCY_BENEFITS: 1,
} as const;
export type CommonNotifyEvent = keyof typeof CommonNotifyEvent;

export interface RespCode {
  errCode?: ErrCode;
  msg?: string;
}

export interface Reward {
  rewardType?: number;
  subId?: number;
  reward?: number;
}

export interface CommonResp {
  respCode?: RespCode;
}

export type EchoReq = Record<string, never>;

export type EchoResp = CommonResp;

export interface LoginReq {
  userId?: string;
}

export type LoginResp = CommonResp;

export type HeartBeatReq = Record<string, never>;

export type HeartBeatResp = Record<string, never>;

export interface OutGameNotifyResp extends CommonResp {
  reason?: OutReason;
}

export interface MatchMsgNotifyResp extends CommonResp {
  entranceId?: string;
  gRoomId?: string;
  battleId?: string;
  playerBasicInfo?: PlayerBasicInfo[];
}

export interface PlayerBasicInfo {
  userId?: string;
}

export interface EnterRoomReq {
  userId?: string;
  battleId?: string;
  gRoomId?: string;
}

export interface EnterRoomResp extends CommonResp {
  battleId?: string;
  gameMode?: GameMode;
}

export type PlayerEnterRoomNotifyResp = CommonResp;

export type GameConfReq = Record<string, never>;

/** Times are in seconds; `reThrowPrice` lists the price of each successive re-throw. */
export interface GameConfResp extends CommonResp {
  throwCostTime?: number;
  reThrowCostTime?: number;
  chooseChessCostTime?: number;
  reThrowPrice?: number[];
  maxReThrowNum?: number;
  imUnlockPrice?: number;
  chatPrice?: number;
  freeChatNum?: number;
  settleAnimationTime?: number;
  finishNeedChessNumInBleed?: number;
  bornAnimationTime?: number;
  killedAnimationTime?: number;
}

export interface GameRoomDataNotifyResp extends CommonResp {
  battleId?: string;
  ownerId?: string;
  isPlayer?: boolean;
  gameStartTime?: number;
  imData?: ImData;
  roomPlayerGameData?: RoomPlayerGameData;
  chessData?: ChessData;
  cardData?: CardData;
}

export interface ImData {
  imToken?: string;
  imChannel?: string;
  imAppId?: string;
  remainingChatNum?: number;
}

/** `playerGameData` and `playerEquipInfo` list the same players in the same order. */
export interface RoomPlayerGameData {
  playerGameData?: PlayerGameData[];
  playerEquipInfo?: PlayerEquipInfo[];
  playerSeatInfo?: PlayerSeatInfo[];
}

export interface PlayerGameData {
  userId?: string;
  sitNo?: number;
  nickName?: string;
  avatar?: string;
  curGift?: string;
  imStatus?: number;
  rank?: number;
  sysTrusted?: boolean;
  leftReThrowDiceNum?: number;
  reThrowPrice?: number;
  reThrowedDiceNum?: number;
  exp?: number;
  expAdd?: number;
  finished?: boolean;
  isLeft?: boolean;
  leftTime?: number;
  leftType?: LeftType;
  coinCache?: number;
  eliminated?: boolean;
  bankruptcy?: boolean;
  diceNum?: number[];
  trustedRounds?: number;
}

export interface PlayerEquipInfo {
  userId?: string;
  sitNo?: number;
  avatarEquip?: number;
  frameEquip?: number;
  chessEquip?: number;
  chessboardEquip?: number;
  diceEquip?: number;
}

export interface PlayerSeatInfo {
  userId?: string;
  sitNo?: number;
  readyStatus?: number;
}

export interface ChessData {
  chess?: Chess[];
}

/** A piece. Its id is its colour's hundred plus its number; `gridIndex` -6 is home. */
export interface Chess {
  id?: number;
  playerColor?: Color;
  boardArea?: Color;
  gridIndex?: number;
  layer?: number;
}

export interface ChessDataNotifyResp extends CommonResp {
  battleId?: string;
  chessData?: ChessData;
}

export interface CardData {
  card?: Card[];
}

export interface Card {
  eventId?: number;
  areaColor?: Color;
  gridIndex?: number;
  eventVariableValue?: number;
}

/** One entry for each of the four seats. */
export interface ObstaclesNotifyResp extends CommonResp {
  obstacle?: Obstacle[];
}

export interface Obstacle {
  has?: boolean;
}

export interface GameStatusNotifyResp extends CommonResp {
  status?: GameStatus;
}

export type GameRoomDataReq = Record<string, never>;

export interface GameRoomDataResp extends CommonResp {
  chessData?: ChessData;
}

export interface PlayerRoundStatusNotifyResp extends CommonResp {
  userId?: string;
  sitNo?: number;
  playerRoundStatus?: PlayerRoundStatus;
}

export interface ThrowDiceReq {
  userId?: string;
  battleId?: string;
}

/** `diceNum` holds the turn's unspent dice, this throw last. */
export interface ThrowDiceNotifyResp extends CommonResp {
  userId?: string;
  sitNo?: number;
  diceNum?: number[];
  isReset?: boolean;
  leftReThrowDiceNum?: number;
  reThrowPrice?: number;
}

export interface PredictThrowDiceNotifyResp extends CommonResp {
  userId?: string;
  sitNo?: number;
  predictDiceNum?: number;
}

export interface ReThrowDiceReq {
  userId?: string;
  battleId?: string;
}

export type ReThrowDiceResp = CommonResp;

/** The first item of the first piece is the recommended move. */
export interface MoveableChessListNotifyResp extends CommonResp {
  moveableChess?: MoveableChess[];
}

export interface MoveableChess {
  chessId?: number;
  moveItem?: MoveItem[];
}

export interface MoveItem {
  choosedNum?: number;
  targetArea?: Color;
  targetGridIndex?: number;
}

/** `targetArea` is a colour's number here, not its name. */
export interface ChooseChessReq {
  userId?: string;
  battleId?: string;
  choosedChessId?: number;
  choosedNum?: number;
  targetArea?: number;
  targetGridIndex?: number;
}

export type ChooseChessResp = CommonResp;

/** One leg of a move, from the `s` fields to the others; `diceNum` holds the dice still unspent. */
export interface MoveChessNotifyResp extends CommonResp {
  sitNo?: number;
  chessId?: number;
  diceNum?: number[];
  sBoardArea?: Color;
  sGridIndex?: number;
  boardArea?: Color;
  gridIndex?: number;
  moveType?: ChessMoveType;
  time?: number;
}

export interface PlayerStatusNotifyResp extends CommonResp {
  userId?: string;
  sitNo?: number;
  sysTrusted?: boolean;
  rank?: number;
}

export interface CancelTrustReq {
  userId?: string;
  battleId?: string;
}

export interface QuitGameReq {
  battleId?: string;
}

export type QuitGameResp = CommonResp;

export type PlayerSurrendersReq = Record<string, never>;

export type PlayerSurrendersResp = CommonResp;

/** `messageType`: 1 typed text, 2 a phrase's language key, 3 an emoji. `payLoad` is UTF-8. */
export interface GameRoomChatReq {
  roomId?: string;
  battleId?: string;
  fromUserId?: string;
  fromUserAvatar?: string;
  fromUserName?: string;
  fromFrameId?: number;
  fromPresetAvatar?: number;
  messageType?: number;
  payLoad?: Uint8Array;
}

export interface GameRoomChatNotifyResp extends CommonResp {
  roomId?: string;
  battleId?: string;
  fromUserId?: string;
  fromUserAvatar?: string;
  fromUserName?: string;
  fromFrameId?: number;
  fromPresetAvatar?: number;
  messageType?: number;
  payLoad?: Uint8Array;
}

export interface UnlockImReq {
  userId?: string;
  battleId?: string;
  gRoomId?: string;
}

export interface SwitchImStatusReq {
  userId?: string;
  battleId?: string;
  gRoomId?: string;
  imStatus?: number;
}

export interface PlayerImStatusNotifyResp extends CommonResp {
  sitNo?: number;
  imStatus?: number;
  hasUseIm?: boolean;
}

export interface SendGiftNotifyResp extends CommonResp {
  senderSitNo?: number;
  receiverSitNo?: number;
  giftId?: string;
}

export interface MultiplierNotifyResp extends CommonResp {
  globalMultiplier?: number;
  items?: MultiplierItem[];
}

export interface MultiplierItem {
  sitNo?: number;
  tempMultiplier?: number;
}

export interface InGameCapitalNotifyResp extends CommonResp {
  items?: InGameCapitalItem[];
}

export interface InGameCapitalItem {
  sitNo?: number;
  coinCache?: number;
  coinStreak?: number;
  resurgence?: boolean;
}

export interface ExtraEarnNotifyResp extends CommonResp {
  item?: ExtraEarnItem[];
}

export interface ExtraEarnItem {
  earnerSitNo?: number;
  spenderSitNo?: number;
  earnNum?: number;
}

export interface RefuseReplenishReq {
  battleId?: string;
  userId?: string;
}

export interface CardEventDataNotifyResp extends CommonResp {
  cardData?: CardData;
}

export interface CardEventTriggerNotifyResp extends CommonResp {
  areaColor?: Color;
  gridIndex?: number;
  eventId?: number;
  sitNo?: number;
}

export interface GameResultNotifyResp extends CommonResp {
  entranceId?: string;
  gamePlayerResult?: GamePlayerResult[];
  globalMultiplier?: number;
}

/** `rank` -1 is no place. `backToRoom` other than 0 sends the player to the hall. */
export interface GamePlayerResult {
  userId?: string;
  nickName?: string;
  avatar?: string;
  presetAvatar?: number;
  frameId?: number;
  rank?: number;
  coinAdd?: number;
  winCoin?: number;
  expAdd?: number;
  curExp?: number;
  nextLevExp?: number;
  backToRoom?: number;
  mark?: number;
  playerRankSettle?: PlayerRankSettle;
  playerRankInfo?: PlayerRankInfo;
  playCareeStats?: PlayCareerStats;
}

export interface PlayerRankSettle {
  preRankCode?: number;
  preSubRank?: number;
  preCurrentPoints?: number;
  rankCode?: number;
  subRank?: number;
  currentPoints?: number;
  winnerFixedPoints?: number;
  winnerWinStreakBonus?: number;
  inheritBonus?: number;
  breakWinStreak?: boolean;
  chestRewards?: number[];
}

export interface PlayerRankInfo {
  rankCode?: number;
  subRank?: number;
  currentPoints?: number;
}

export interface PlayCareerStats {
  totalEarnInc?: number;
  killCountInc?: number;
  winGamesInc?: number;
}

export interface RematchActionNotifyResp extends CommonResp {
  userId?: string;
  action?: number;
  roomId?: string;
}

export interface SettleLikeUserReq {
  battleId?: string;
  likedUserId?: string;
}

export interface SettleLikeNotifyResp extends CommonResp {
  likedUserId?: string;
}

export interface GameReadyStatusNotifyResp extends CommonResp {
  playerSeatInfo?: PlayerSeatInfo[];
}

export interface GameRoomPlayerDataReq {
  userId?: string;
  battleId?: string;
}

export interface GameRoomPlayerDataNotifyResp extends CommonResp {
  ownerId?: string;
  roomPlayerGameData?: RoomPlayerGameData;
}

export interface KickedOutRoomNotifyResp extends CommonResp {
  tips?: string;
}

export interface InviteGameReq {
  inviterUserId?: string;
  inviterNickname?: string;
  inviterAvatar?: string;
  invitedUserId?: string;
  roomId?: string;
  entranceId?: string;
  battleId?: string;
  inviterFrameId?: number;
  inviterPresetAvatar?: number;
}

export type InviteGameResp = CommonResp;

export interface InviteGameNotifyResp extends CommonResp {
  inviterUserId?: string;
  inviterNickname?: string;
  inviterAvatar?: string;
  inviterPresetAvatar?: number;
  inviterFrameId?: number;
  entranceId?: string;
  roomId?: string;
}

export interface TourInviteGameReq {
  inviterUserId?: string;
  inviterNickname?: string;
  inviterAvatar?: string;
  invitedUserId?: string;
  tourRoomId?: string;
  tournamentId?: string;
  tournamentPlayNo?: string;
}

export type TourInviteGameResp = CommonResp;

export interface InviteTourNotifyResp extends CommonResp {
  inviterUserId?: string;
  inviterNickname?: string;
  inviterAvatar?: string;
  inviterPresetAvatar?: number;
  inviterFrameId?: number;
  tournamentId?: string;
  tourRoomId?: string;
}

export interface AddFriendNotifyResp extends CommonResp {
  applyId?: string;
  fromUserId?: string;
  nickname?: string;
  avatar?: string;
  fromPresetAvatar?: number;
  fromFrameId?: number;
  remark?: string;
  applyTime?: number;
}

export interface FriendStatusSubscribeReq {
  userId?: number;
  subscribeStatus?: number;
}

export type FriendStatusSubscribeResp = CommonResp;

export interface FriendStatusNotifyResp extends CommonResp {
  userId?: number;
  status?: number;
}

/** `chatType`: 0 private, 1 public, 2 official, 3 with a host. `receiverId` is -1 in public. */
export interface ChatReq {
  conversationId?: string;
  chatType?: number;
  senderId?: number;
  receiverId?: number;
  content?: Uint8Array;
  messageType?: number;
}

export interface ChatNotifyResp extends CommonResp {
  imMessage?: ImMessage;
}

/** `messageType`: 1 text, 2 room invitation, 3 emoji, 4 play request, 5 tournament invitation. */
export interface ImMessage {
  conversationId?: string;
  messageId?: string;
  sendTime?: number;
  sender?: ChatUserBaseData;
  receiver?: ChatUserBaseData;
  chatType?: number;
  messageType?: number;
  content?: Uint8Array;
  inviteMessageData?: InviteMessageData;
  tourMessageData?: TourMessageData;
}

export interface ChatUserBaseData {
  userId?: string;
}

export interface InviteMessageData {
  roomId?: string;
  entranceId?: string;
  inviteSeatData?: InviteSeatData[];
}

export interface InviteSeatData {
  userId?: number;
}

export interface TourMessageData {
  tourRoomId?: string;
  tournamentId?: string;
  playerNum?: number;
  playerLimit?: number;
}

export interface PullOfflineMessagesReq {
  clientLatestMessageTimestamp?: number;
}

export interface PullOfflineMessagesNotifyResp extends CommonResp {
  offlineMessage?: OfflineMessage[];
}

export interface OfflineMessage {
  conversationId?: string;
  offlineMessage?: ImMessage[];
}

export interface GetHallRecentMessagesReq {
  limit?: number;
}

export interface GetHallRecentMessagesNotifyResp extends CommonResp {
  messages?: ImMessage[];
}

export type ImMsgNotifyResp = CommonResp;

export interface AnchorWishlistNotifyResp extends CommonResp {
  anchorId?: number;
  wishlist?: AnchorWishlistItem[];
}

export interface AnchorWishlistItem {
  giftId?: string;
  giftNum?: number;
  targetGiftNum?: number;
}

export interface DispatchOrderPushNotifyResp extends CommonResp {
  dispatchId?: string;
  entranceId?: string;
  dispatchType?: number;
  fromUserId?: string;
}

/** Only the fields that are carried have changed. */
export interface CapitalChangeNotifyResp extends CommonResp {
  currentCoin?: number;
  currentDiamond?: number;
  currentLevel?: number;
  currentExp?: number;
  nextLevelExp?: number;
  doubleExpLeftSeconds?: number;
}

export interface PropChangeNotifyResp extends CommonResp {
  propId?: number;
  propNum?: number;
}

export interface RewardReceivedMsgNotifyResp extends CommonResp {
  productType?: number;
  skin?: number;
  rewards?: Reward[];
}

export interface LevelUpgradeNotifyResp extends CommonResp {
  oldLevel?: number;
  currentLevel?: number;
  rewards?: Reward[];
  unlockLevel?: number;
  unlockRewards?: Reward[];
}

/** `content` is plain text for `popupType` 1 and JSON for the others. */
export interface PopupMsgNotifyResp extends CommonResp {
  popupType?: number;
  content?: string;
}

export type RedPointMsgNotifyResp = CommonResp;

export interface CompleteConversionEventMsgNotifyResp extends CommonResp {
  eventName?: string;
}

/** `event` is the number of a `CommonNotifyEvent`. */
export interface EventCommonNotifyResp extends CommonResp {
  event?: number;
  extra?: string;
}

export interface MarqueeNotifyResp extends CommonResp {
  content?: string;
  source?: number;
  cooldownTime?: number;
  playbackSpeed?: number;
}

export type BuyBattlePassMsgNotifyResp = CommonResp;

export interface TourEnterRoomReq {
  userId?: string;
  battleId?: string;
  gRoomId?: string;
}

export type TourEnterRoomResp = CommonResp;

export interface TourRoomQuitGameReq {
  battleId?: string;
}

export type TourRoomQuitGameResp = CommonResp;

export interface TourRoomDataNotifyResp extends CommonResp {
  tourTransferStatus?: number;
  recruitEndTime?: number;
  startTime?: number;
  createTime?: number;
  battleId?: string;
  tournamentRoomId?: string;
  tournamentId?: string;
  tournamentName?: string;
  tourRoomPlayerGameData?: TourRoomPlayerGameData;
}

export interface TourRoomPlayerGameData {
  tourPlayerData?: TourPlayerData[];
  tourGroupGameData?: TourGroupGameData[];
  tourFinalsGameData?: TourFinalsGameData;
}

export interface TourPlayerData {
  userId?: string;
  nickName?: string;
  avatar?: string;
  presetAvatar?: number;
  frameId?: number;
}

export interface TourGroupGameData {
  battleId?: string;
  gRoomId?: string;
  tourPlayerGameData?: TourPlayerGameData[];
  status?: number;
}

export interface TourFinalsGameData {
  battleId?: string;
  gRoomId?: string;
  tourPlayerGameData?: TourPlayerGameData[];
  status?: number;
}

export interface TourPlayerGameData {
  userId?: string;
  rank?: number;
  sitNo?: number;
}

export interface TourRoomPlayerInNotifyResp extends CommonResp {
  tourPlayerData?: TourPlayerData;
}

export interface TourRoomPlayerQuitNotifyResp extends CommonResp {
  tourPlayerData?: TourPlayerData;
}

export interface TourRoomTransferStatusNotifyResp extends CommonResp {
  status?: number;
}

export interface TourRoomGameStartNotifyResp extends CommonResp {
  battleId?: string;
  gRoomId?: string;
  entranceId?: string;
}

export interface TourRoomBracketInfoNotifyResp extends CommonResp {
  groupBracket?: TourRoomBracketPlayer[];
  finalsBracket?: TourRoomBracketPlayer;
}

export interface TourRoomBracketPlayer {
  userId?: string[];
}

/** `battleType` 0 is a group game; any other is the final. */
export interface TourRoomBattleGameDataNotifyResp extends CommonResp {
  battleType?: number;
  battleId?: string;
  tourPlayerGameData?: TourPlayerGameData[];
  status?: number;
}

export interface TourRoomTrustedRoundsNotifyResp extends CommonResp {
  userId?: string;
  trustedRounds?: number;
}

export type TourRoomPlayerGameEndNotifyResp = CommonResp;

export interface Requests {
  [MsgId.Echo]: EchoReq;
  [MsgId.Login]: LoginReq;
  [MsgId.HeartBeat]: HeartBeatReq;
  [MsgId.GameConf]: GameConfReq;
  [MsgId.ThrowDice]: ThrowDiceReq;
  [MsgId.ReThrowDice]: ReThrowDiceReq;
  [MsgId.ChooseChess]: ChooseChessReq;
  [MsgId.QuitGame]: QuitGameReq;
  [MsgId.CancelTrust]: CancelTrustReq;
  [MsgId.EnterRoom]: EnterRoomReq;
  [MsgId.GameRoomData]: GameRoomDataReq;
  [MsgId.PlayerSurrenders]: PlayerSurrendersReq;
  [MsgId.GameRoomChat]: GameRoomChatReq;
  [MsgId.UnlockIm]: UnlockImReq;
  [MsgId.SwitchImStatus]: SwitchImStatusReq;
  [MsgId.InviteGame]: InviteGameReq;
  [MsgId.GameRoomPlayerData]: GameRoomPlayerDataReq;
  [MsgId.Chat]: ChatReq;
  [MsgId.PullOfflineMessages]: PullOfflineMessagesReq;
  [MsgId.RefuseReplenish]: RefuseReplenishReq;
  [MsgId.GetHallRecentMessages]: GetHallRecentMessagesReq;
  [MsgId.FriendStatusSubscribe]: FriendStatusSubscribeReq;
  [MsgId.TourEnterRoom]: TourEnterRoomReq;
  [MsgId.TourRoomQuitGame]: TourRoomQuitGameReq;
  [MsgId.TourInviteGame]: TourInviteGameReq;
  [MsgId.SettleLikeUser]: SettleLikeUserReq;
}

export interface Replies {
  [MsgId.Echo]: EchoResp;
  [MsgId.Login]: LoginResp;
  [MsgId.HeartBeat]: HeartBeatResp;
  [MsgId.GameConf]: GameConfResp;
  [MsgId.ThrowDiceNotify]: ThrowDiceNotifyResp;
  [MsgId.ReThrowDice]: ReThrowDiceResp;
  [MsgId.ChooseChess]: ChooseChessResp;
  [MsgId.MoveableChessListNotify]: MoveableChessListNotifyResp;
  [MsgId.MoveChessNotify]: MoveChessNotifyResp;
  [MsgId.GameRoomDataNotify]: GameRoomDataNotifyResp;
  [MsgId.GameStatusNotify]: GameStatusNotifyResp;
  [MsgId.PlayerRoundStatusNotify]: PlayerRoundStatusNotifyResp;
  [MsgId.GameResultNotify]: GameResultNotifyResp;
  [MsgId.PlayerEnterRoomNotify]: PlayerEnterRoomNotifyResp;
  [MsgId.QuitGame]: QuitGameResp;
  [MsgId.PlayerStatusNotify]: PlayerStatusNotifyResp;
  [MsgId.OutGameNotify]: OutGameNotifyResp;
  [MsgId.EnterRoom]: EnterRoomResp;
  [MsgId.GameRoomData]: GameRoomDataResp;
  [MsgId.ChessDataNotify]: ChessDataNotifyResp;
  [MsgId.ObstaclesNotify]: ObstaclesNotifyResp;
  [MsgId.MatchMsgNotify]: MatchMsgNotifyResp;
  [MsgId.PlayerSurrenders]: PlayerSurrendersResp;
  [MsgId.GameRoomChatNotify]: GameRoomChatNotifyResp;
  [MsgId.CapitalChangeNotify]: CapitalChangeNotifyResp;
  [MsgId.DispatchOrderPushNotify]: DispatchOrderPushNotifyResp;
  [MsgId.SendGiftNotify]: SendGiftNotifyResp;
  [MsgId.PlayerImStatusNotify]: PlayerImStatusNotifyResp;
  [MsgId.PropChangeNotify]: PropChangeNotifyResp;
  [MsgId.GameReadyStatusNotify]: GameReadyStatusNotifyResp;
  [MsgId.GameRoomPlayerDataNotify]: GameRoomPlayerDataNotifyResp;
  [MsgId.AddFriendNotify]: AddFriendNotifyResp;
  [MsgId.InviteGame]: InviteGameResp;
  [MsgId.InviteGameNotify]: InviteGameNotifyResp;
  [MsgId.RewardReceivedMsgNotify]: RewardReceivedMsgNotifyResp;
  [MsgId.PopupMsgNotify]: PopupMsgNotifyResp;
  [MsgId.LevelUpgradeNotify]: LevelUpgradeNotifyResp;
  [MsgId.KickedOutRoomNotify]: KickedOutRoomNotifyResp;
  [MsgId.RedPointMsgNotify]: RedPointMsgNotifyResp;
  [MsgId.CompleteConversionEventMsgNotify]: CompleteConversionEventMsgNotifyResp;
  [MsgId.EventCommonNotify]: EventCommonNotifyResp;
  [MsgId.RematchActionNotify]: RematchActionNotifyResp;
  [MsgId.ChatNotify]: ChatNotifyResp;
  [MsgId.PullOfflineMessagesNotify]: PullOfflineMessagesNotifyResp;
  [MsgId.ExtraEarnNotify]: ExtraEarnNotifyResp;
  [MsgId.MarqueeNotify]: MarqueeNotifyResp;
  [MsgId.MultiplierNotify]: MultiplierNotifyResp;
  [MsgId.InGameCapitalNotify]: InGameCapitalNotifyResp;
  [MsgId.PredictThrowDiceNotify]: PredictThrowDiceNotifyResp;
  [MsgId.CardEventTriggerNotify]: CardEventTriggerNotifyResp;
  [MsgId.CardEventDataNotify]: CardEventDataNotifyResp;
  [MsgId.GetHallRecentMessagesNotify]: GetHallRecentMessagesNotifyResp;
  [MsgId.AnchorWishlistNotify]: AnchorWishlistNotifyResp;
  [MsgId.ImMsgNotify]: ImMsgNotifyResp;
  [MsgId.FriendStatusNotify]: FriendStatusNotifyResp;
  [MsgId.FriendStatusSubscribe]: FriendStatusSubscribeResp;
  [MsgId.TourEnterRoom]: TourEnterRoomResp;
  [MsgId.TourRoomDataNotify]: TourRoomDataNotifyResp;
  [MsgId.TourRoomPlayerInNotify]: TourRoomPlayerInNotifyResp;
  [MsgId.TourRoomPlayerQuitNotify]: TourRoomPlayerQuitNotifyResp;
  [MsgId.TourRoomTransferStatusNotify]: TourRoomTransferStatusNotifyResp;
  [MsgId.TourRoomQuitGame]: TourRoomQuitGameResp;
  [MsgId.TourInviteGame]: TourInviteGameResp;
  [MsgId.TourRoomGameStartNotify]: TourRoomGameStartNotifyResp;
  [MsgId.InviteTourNotify]: InviteTourNotifyResp;
  [MsgId.TourRoomBracketInfoNotify]: TourRoomBracketInfoNotifyResp;
  [MsgId.TourRoomTrustedRoundsNotify]: TourRoomTrustedRoundsNotifyResp;
  [MsgId.SettleLikeNotify]: SettleLikeNotifyResp;
  [MsgId.TourRoomBattleGameDataNotify]: TourRoomBattleGameDataNotifyResp;
  [MsgId.TourRoomPlayerGameEndNotify]: TourRoomPlayerGameEndNotifyResp;
  [MsgId.BuyBattlePassMsgNotify]: BuyBattlePassMsgNotifyResp;
}
